/*
 * Creates a link code for the owner's shop on request, shows it with its expiry and hands it to
 * the share sheet. The answer of the service is the only state of its own, and it decides the
 * page: without it the footer just offers to create a code, with it a card appears and the footer
 * offers sharing and a new code. Nothing is read when the screen opens, and the code is held only
 * as long as the screen is mounted.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { createMyShopBusinessLinkAuthorization, type ShopBusinessLinkAuthorization } from '@/api/shops';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import OneLine from '@/components/OneLine';
import Screen from '@/components/Screen';
import { localizedLocaleTag } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { shareText } from '@/platform/share';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Gives a shop's owner the code with which VUBusiness learns who owns the shop. */
export default function ShopBusinessLinkScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const { busy, run } = useAction();
  // Null means that no code has been created since the screen was opened, not that the shop has
  // none.
  const [link, setLink] = useState<ShopBusinessLinkAuthorization | null>(null);
  // Worked out on each render, so it follows the current code and the chosen language. The card
  // and the shared message use this same text. No time zone is given, so the device's own applies.
  const expiresAt = link ? new Date(link.expiresAt).toLocaleString(localizedLocaleTag()) : '';

  // The state changes only after the service has answered. A failed attempt to replace a code
  // therefore leaves the earlier one on the page, beside the alert. An error without a message of
  // its own gets the general text.
  const create = () =>
    run(
      'create',
      async () => setLink(await createMyShopBusinessLinkAuthorization()),
      (error) =>
        showAlert(
          t('shops.businessLink.alertTitle'),
          messageOf(error) || t('shops.businessLink.createError'),
        ),
    );

  // Takes the code as an argument, because the button that calls it exists only beside one. The
  // expiry comes from the render around it, which is filled in for the same reason.
  function share({ shopName, token }: ShopBusinessLinkAuthorization) {
    const message = t('shops.businessLink.shareMessage', { shopName, linkCode: token, expiresAt });
    // Whoever closes the sheet has changed their mind.
    shareText(message).catch(() => {});
  }

  // One busy flag disables creating in both footers, so a second code cannot be asked for while
  // the first is on its way. Sharing stays possible then and sends the code still on show.
  return (
    <Screen
      header={{ title: t('shops.businessLink.title') }}
      footer={
        link ? (
          <>
            <AppButton title={t('shops.businessLink.share')} onPress={() => share(link)} />
            <AppButton
              title={busy ? t('shops.businessLink.creating') : t('shops.businessLink.createNew')}
              variant="ghost"
              disabled={busy !== null}
              onPress={create}
            />
          </>
        ) : (
          <AppButton
            title={busy ? t('shops.businessLink.creating') : t('shops.businessLink.create')}
            disabled={busy !== null}
            onPress={create}
          />
        )
      }
    >
      <Card>
        <Text accessibilityRole="header" style={styles.title}>
          {t('shops.businessLink.verifyTitle')}
        </Text>
        <Text style={styles.text}>{t('shops.businessLink.verifyMessage')}</Text>
        <Text style={styles.text}>{t('shops.businessLink.instructions')}</Text>
      </Card>
      {link ? (
        <Card>
          <Text style={styles.label}>{t('shops.businessLink.shopLabel')}</Text>
          <Text style={styles.title}>{link.shopName}</Text>
          <Text style={styles.label}>{t('shops.businessLink.codeLabel')}</Text>
          <OneLine selectable style={styles.code}>
            {link.token}
          </OneLine>
          <Text style={styles.text}>{`${t('shops.businessLink.expiresLabel')} ${expiresAt}`}</Text>
          <Text style={styles.warning}>{t('shops.businessLink.warning')}</Text>
        </Card>
      ) : null}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  label: {
    marginTop: spacing.xxs,
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.bold,
    color: colors.textMuted,
  },
  code: {
    marginVertical: spacing.xs,
    textAlign: 'center',
    fontSize: 26,
    lineHeight: 36,
    fontWeight: typography.fontWeight.black,
    letterSpacing: 1,
    color: colors.text,
  },
  warning: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.warning },
}));
