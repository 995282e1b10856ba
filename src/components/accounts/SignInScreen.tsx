import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import HelpBar from '@/components/HelpBar';
import Logo from '@/components/Logo';
import Screen from '@/components/Screen';
import { useRoomBesideKeyboard } from '@/hooks/useRoomBesideKeyboard';
import { themedStyles } from '@/theme/themedStyles';

type SignInScreenProps = {
  /** Leave it out where there is nothing to go back to. */
  header?: ReactNode;
  title: string;
  subtitle?: string;
  children?: ReactNode;
  /** The one thing to press next, docked above the thumb: for long forms, and where it stands alone. */
  action?: ReactNode;
  /** Offers the help centre, which learns from where it was opened. */
  help?: { source: 'phone-login' } | { source: 'pin-login'; phone: string };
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
  const roomy = useRoomBesideKeyboard();
  const helpBar = help && roomy ? <HelpBar params={{ mode: 'prelogin', ...help }} /> : undefined;
  return (
    <Screen
      header={canGoBack ? { fallbackHref: '/auth/login' } : undefined}
      footer={action ?? helpBar}
      bareFooter={!action}
    >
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
}));
