import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import Screen, { type Refresh } from '@/components/Screen';
import { themedStyles } from '@/theme/themedStyles';

import AdminBottomNav, { type AdminTab } from './AdminBottomNav';

type AdminTabScreenProps = {
  tab: AdminTab;
  title: string;
  /** Otherwise back leads to the panel's home. */
  onBack?: () => void;
  refresh?: Refresh;
  /** Off where the body is a list that scrolls by itself. */
  scroll?: boolean;
  children: ReactNode;
};

/** The frame of the panel's five main screens. */
export default function AdminTabScreen({ tab, title, onBack, ...body }: AdminTabScreenProps) {
  return (
    <Screen
      header={{ title, onBack, fallbackHref: '/admin' }}
      footer={<AdminBottomNav active={tab} />}
      bareFooter
      {...body}
    />
  );
}

type TabIntroProps = {
  eyebrow: string;
  title: string;
  text: string;
  /** A small control across from the words. */
  action?: ReactNode;
};

/** Says what a main screen of the panel is for. */
export function TabIntro({ eyebrow, title, text, action }: TabIntroProps) {
  const styles = useStyles();
  return (
    <View style={styles.intro}>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text style={styles.eyebrow}>{eyebrow}</Text>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </View>
        {action}
      </View>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  intro: { gap: spacing.xxs },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  words: { flex: 1, minWidth: 0, gap: 2 },
  eyebrow: {
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.extraBold,
    letterSpacing: 0.6,
    color: colors.success,
  },
  title: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
