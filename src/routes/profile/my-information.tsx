/*
 * Keeps the personal information list out of the tree until a PIN has been verified. One boolean
 * decides both halves of the screen: while it is false, a locked placeholder fills the page and
 * the PIN modal is visible. The modal's onVerified sets it, and the same render then hides the
 * modal and mounts the list.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import MyInformationList from '@/components/profile/MyInformationList';
import Screen from '@/components/Screen';
import PinVerificationModal from '@/components/session/PinVerificationModal';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** What concerns the account and its money: behind the PIN, asked for at every visit. */
export default function MyInformationScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Starts false with a fresh mount, so the PIN is asked for again then. Nothing here sets it
  // back, so the list stays open for as long as this screen stays mounted.
  const [unlocked, setUnlocked] = useState(false);

  return (
    <Screen header={{ title: t('uiCopy.taarifaZanguK8c8c0b'), fallbackHref: '/profile' }}>
      {unlocked ? (
        <MyInformationList />
      ) : (
        <View style={styles.locked}>
          <Text aria-hidden style={styles.lock}>
            🔒
          </Text>
          <Text style={styles.caption}>{t('uiCopy.taarifaZanguZimelindwaKd22f2b')}</Text>
        </View>
      )}
      <PinVerificationModal
        visible={!unlocked}
        title={t('uiCopy.funguaTaarifaZanguK405429')}
        message={t('uiCopy.ingizaPinYakoYaVumaroKuthibitishaKuwaK22b073')}
        confirmLabel={localizedCopy('deep.4dd574d3975d')}
        onVerified={() => setUnlocked(true)}
        onCancel={() => instantBackOr('/profile')}
      />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  locked: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  lock: { fontSize: 44, lineHeight: 56 },
  caption: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.textMuted,
  },
}));
