import { Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** Right below an `InputField`, closer to it than to what follows: what belongs in the field. */
export default function FieldHint({ children }: { children: string }) {
  return <Text style={useStyles().hint}>{children}</Text>;
}

const useStyles = themedStyles(({ colors, typography }) => ({
  hint: {
    marginTop: -10,
    marginBottom: 18,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
