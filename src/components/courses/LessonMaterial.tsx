/*
 * Shows a lesson's notes and its documents as two blocks, each left out when it has nothing to
 * show. Pressing a document's button asks `download` for its address and then opens it. The
 * document's id doubles as the action's key, so `busy` tells which row is loading while the
 * buttons of all rows are disabled.
 */
import { Text, View } from 'react-native';

import type { CourseLearningContent } from '@/api/courses';
import AppButton from '@/components/AppButton';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type LessonMaterialProps = {
  lessonId: string;
  /**
   * Notes of nothing but spaces count as none; otherwise they are shown untrimmed, with their line
   * breaks.
   */
  content: Pick<CourseLearningContent, 'notes' | 'resources'>;
  /** Gives the address of a document. */
  download: (resourceId: string) => Promise<{ url: string }>;
  /** For a failure without words of its own. */
  failed?: string;
};

const KILOBYTE = 1024;
const MEGABYTE = 1024 * KILOBYTE;

/**
 * Below a tenth of a megabyte (104857.6 bytes) the size is in whole kilobytes, rounded up so that
 * a tiny file does not read as 0 KB: 1 byte gives "1 KB", 100000 bytes give "98 KB". From there on
 * it has one decimal in megabytes, and the threshold keeps that from reading "0.0 MB": 110000
 * bytes give "0.1 MB", 1572864 give "1.5 MB".
 */
const sizeText = (size: number) =>
  size < MEGABYTE / 10 ? `${Math.ceil(size / KILOBYTE)} KB` : `${(size / MEGABYTE).toFixed(1)} MB`;

/** What a lesson gives to read: the tutor's notes and documents. */
export default function LessonMaterial({ lessonId, content, download, failed }: LessonMaterialProps) {
  const { t } = useContentConfig();
  const { busy, read } = useAction({ about: lessonId });
  const styles = useStyles();

  // The address is fetched at the press and not stored with the list. On failure the handler does
  // not show the alert itself but returns a function that does, which is the form `read` is given
  // here. The words are sought in order: the error's own, then `failed`, then the common text.
  const open = (id: string) =>
    read(
      id,
      async () => openAddress((await download(id)).url),
      (error) => () =>
        showAlert(
          t('courses.player.supportDocuments'),
          messageOf(error) || (failed ?? t('courses.common.error')),
        ),
    );

  return (
    <>
      {content.notes?.trim() ? (
        <View style={styles.block}>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('courses.player.lessonNotes')}
          </Text>
          <Text selectable style={styles.notes}>
            {content.notes}
          </Text>
        </View>
      ) : null}
      {content.resources.length ? (
        <View style={styles.block}>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('courses.player.supportDocuments')}
          </Text>
          {content.resources.map(({ id, fileName, size }) => (
            <View key={id} style={styles.document}>
              <View style={styles.words}>
                <Text style={styles.name}>{fileName}</Text>
                <Text style={styles.size}>{t('courses.player.pdfMeta', { size: sizeText(size) })}</Text>
              </View>
              <AppButton
                title={t('courses.player.download')}
                size="sm"
                variant="secondary"
                fullWidth={false}
                loading={busy === id}
                disabled={busy !== null}
                onPress={() => open(id)}
              />
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  block: { gap: spacing.xs },
  heading: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
  notes: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.base, color: colors.text },
  document: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 56 },
  words: { flex: 1, gap: 2 },
  name: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.semibold, color: colors.text },
  size: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
