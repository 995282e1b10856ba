import { fetchLanguageOptions, type LanguageOption } from '@/api/languages';
import { useScreenQuery } from '@/hooks/useScreenQuery';

const NONE: readonly LanguageOption[] = [];

/** The languages on offer in a country; none until they are known. */
export function useLanguages(country: string): readonly LanguageOption[] {
  const { data } = useScreenQuery({
    queryKey: ['languages', { country }],
    queryFn: () => fetchLanguageOptions(country),
    onReturn: 'stay',
    forEverybody: true,
  });
  return data ?? NONE;
}
