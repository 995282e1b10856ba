import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFreeHeight } from '@/hooks/useFreeHeight';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import Logo from '../Logo';
import Screen from '../Screen';

type SignInScreenProps = {
  /** Leave it out where there is nothing to go back to. */
  header?: ReactNode;
  title: string;
  subtitle?: string;
  children?: ReactNode;
  /** The one thing to press next, docked above the thumb. */
  action?: ReactNode;
  /** Offers the help centre, which learns from where it was opened. */
  help?: { source: 'phone-login' | 'pin-login'; phone?: string };
  canGoBack?: boolean;
  logoWidth?: number;
};

/** The frame of the screens through which a person comes in. */
export default function SignInScreen({
  header,
  title,
  subtitle,
  children,
  action,
  help,
  canGoBack = false,
  logoWidth = 168,
}: SignInScreenProps) {
  const styles = useStyles();
  // Beside the keyboard of a small phone there is room for the essential only.
  const roomy = useFreeHeight() > 480;
  const footer =
    action || help ? (
      <>
        {action}
        {help && roomy ? <HelpItem {...help} /> : null}
      </>
    ) : undefined;
  return (
    <Screen header={canGoBack ? { fallbackHref: '/auth/login' } : undefined} footer={footer}>
      {header}
      <View style={[styles.top, !children && styles.middle]}>
        {roomy ? <Logo width={logoWidth} /> : null}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {children}
    </Screen>
  );
}

function HelpItem({ source, phone }: NonNullable<SignInScreenProps['help']>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy('lit.110158257e')}
      onPress={() =>
        instantPush({ pathname: '/help', params: { mode: 'prelogin', source, ...(phone && { phone }) } })
      }
      style={({ pressed }) => [styles.help, pressed && styles.pressed]}
    >
      <Text style={styles.helpIcon}>🎧</Text>
      <Text style={styles.helpLabel}>{t('uiCopy.helpCenterK110158')}</Text>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { alignItems: 'center', gap: spacing.xs },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: spacing.huge },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  subtitle: {
    maxWidth: 340,
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
  help: { alignSelf: 'center', minWidth: 120, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  helpIcon: { fontSize: 22, lineHeight: 28 },
  helpLabel: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
}));
