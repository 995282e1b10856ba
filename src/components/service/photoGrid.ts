import { themedStyles } from '@/theme/themedStyles';

/** Photos two in a row, each in a frame with what belongs to it. */
export const usePhotoGrid = themedStyles(({ colors, radius, spacing }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  frame: {
    flexBasis: '46%',
    flexGrow: 1,
    maxWidth: '50%',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  photo: { width: '100%', aspectRatio: 1, backgroundColor: colors.surfaceAlt },
}));
