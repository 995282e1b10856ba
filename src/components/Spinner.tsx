import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useTheme } from '@/theme';

type SpinnerProps = {
  large?: boolean;
  /** For a ground on which the accent would not show. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The turning ring of a wait, with a name for screen readers. */
export default function Spinner({ large = false, color, style }: SpinnerProps) {
  const { colors } = useTheme().theme;
  return (
    <ActivityIndicator
      accessibilityLabel={localizedCopy('kit.loading')}
      size={large ? 'large' : 'small'}
      color={color ?? colors.primary}
      style={style}
    />
  );
}
