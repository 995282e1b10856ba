/*
 * Draws the home screen: a search entry, launchers for the areas that are switched on, a
 * recommended pair of products, and the bottom navigation. Feature availability is read once and
 * decides which launchers and cards exist, whether products are asked for, and which role
 * workspaces are offered. The user key links the message count, the workspace return and the
 * welcome to the current account. Nearly everything here only navigates; loading and remembering
 * are left to the hooks, whose results are passed down as props.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { featureControlLocalPreviewEnabled } from '@/api/featureAvailability';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import CelebrationOverlay from '@/components/celebrations/CelebrationOverlay';
import BottomNav from '@/components/dashboard/BottomNav';
import { useMessageCount } from '@/components/dashboard/useMessageCount';
import { useRecommendedPair } from '@/components/dashboard/useRecommendedPair';
import { useRoleWorkspaces } from '@/components/dashboard/useRoleWorkspaces';
import { useWelcomeCelebration } from '@/components/dashboard/useWelcomeCelebration';
import { useWorkspaceReturn } from '@/components/dashboard/useWorkspaceReturn';
import ProductCard from '@/components/shops/ProductCard';
import { localizedLocaleTag } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useNotifications } from '@/providers/NotificationProvider';
import { firstNameOf, userKeyOf } from '@/rules/accounts';
import { launcherPlaces } from '@/rules/launchers';
import { largeTypeGrowth, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import graduationCap from '../../../assets/icons/graduation-cap-premium.png';
import storefront from '../../../assets/icons/storefront-premium.png';

export default function DashboardScreen() {
  useLocalizedCopyRevision();
  const { currentUser } = useAuth();
  // The whole object is kept because useWorkspaceReturn takes it as it is, while everything else
  // here needs only its availability part.
  const switches = useFeatureAvailability();
  const { availability } = switches;
  const { content, t } = useContentConfig();
  const { unreadCount } = useNotifications();
  const { colors } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  const styles = useStyles();
  const { width, fontScale } = useWindowDimensions();
  // Dividing by the font scale measures the room in terms of text size, not bare pixels. A 360
  // wide phone at scale 1 gives 360 and is not narrow, but at scale 1.2 it gives 300 and is.
  const narrow = width / fontScale < 350;

  const userKey = userKeyOf(currentUser);
  // The two flags are read differently: enabled must be exactly true, while visible only must not
  // be false. So enabled true with visible left out means open, and an availability that has not
  // arrived means closed. Nothing therefore flashes up before the switches are known.
  const shopsOpen = availability?.vumaroShopsEnabled === true && availability.vumaroShopsVisible !== false;
  // Each launcher gets a named place, and this screen draws only those whose place is 'dashboard'.
  // Any other value leaves the launcher out here.
  const launchers = launcherPlaces(availability);
  // The same rule as for shops, applied to the large card that leads to /create.
  const transactionsOpen = availability?.tesokaEnabled === true && availability.tesokaVisible !== false;

  // Hooks must run on every render in the same order, so this one cannot sit behind a condition.
  // The flag goes in as an argument instead. An empty result leaves out the whole row, so no blank
  // gap stays on the page.
  const products = useRecommendedPair(shopsOpen);
  // Chats are counted apart from notifications, and the bottom bar shows the sum: 3 unread chats
  // and 2 notifications give 5.
  const unreadChats = useMessageCount(userKey);
  // This must come before useRoleWorkspaces, which takes the result as its second argument. The
  // role is read with optional chaining because there may be no current user.
  const employeeWorkspaceActive = useWorkspaceReturn({ userKey, role: currentUser?.role }, switches);
  const workspaces = useRoleWorkspaces(availability, employeeWorkspaceActive);
  // A welcome being present is what mounts the overlay, and its fields are spread into it as
  // props. Title and message come after that spread, so the texts chosen here win over fields of
  // the same name.
  const { welcome, dismissWelcome } = useWelcomeCelebration(userKey);

  const firstName = firstNameOf(currentUser);
  // The result becomes part of the translation key, as in dashboard.welcome.firstTime.title, so
  // both words must match keys in the copy. Without a welcome it yields 'returning', which goes
  // unused because the overlay is not rendered then.
  const greeting = welcome?.context === 'dashboard_first_time' ? 'firstTime' : 'returning';

  // The bottom bar and the overlay sit outside the ScrollView, so they stay put while the page
  // scrolls, and the overlay comes last so that it is drawn over the rest. The top inset is padded
  // by hand, or the brand would slide under the status bar. The large card's title shrinks only
  // when the screen is narrow and its text has nine or more characters in a row without a space:
  // "Transaction" qualifies, "Buy and sell" does not.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.brand}>
          {t('dashboard.brand')}
        </Text>

        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('dashboard.search.placeholder')}
          onPress={() => instantPush('/search')}
          style={({ pressed }) => [styles.search, pressed && styles.pressed]}
        >
          <Text style={styles.searchIcon}>🔍</Text>
          <Text numberOfLines={1} style={styles.searchText}>
            {t('dashboard.search.placeholder')}
          </Text>
        </Pressable>

        <View style={styles.pair}>
          {shopsOpen ? (
            <Launcher
              label={t('uiCopy.bidhaaKd4675d').toLocaleUpperCase(localizedLocaleTag())}
              fill={colors.infoSoft}
              onPress={() => instantPush('/shops')}
            >
              <CachedImage
                source={storefront}
                tintColor={colors.info}
                resizeMode="contain"
                style={styles.launcherIcon}
              />
            </Launcher>
          ) : null}
          {launchers.courses === 'dashboard' ? (
            <Launcher
              label={t('courses.gateway.title')}
              fill={colors.warningSoft}
              onPress={() => instantPush('/courses/categories')}
            >
              <CachedImage source={graduationCap} resizeMode="contain" style={styles.launcherIcon} />
            </Launcher>
          ) : null}
        </View>

        {launchers.health === 'dashboard' ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('dashboard.copy.kzUZORUZAV48e132c4')}
            onPress={() => instantPush('/health')}
            style={({ pressed }) => [styles.health, pressed && styles.pressed]}
          >
            <Text style={styles.healthIcon}>💚</Text>
            <Text style={styles.healthLabel}>{t('dashboard.copy.kzUZORUZAV48e132c4')}</Text>
            <Text style={styles.chevron}>›</Text>
          </Pressable>
        ) : null}

        {transactionsOpen ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={content.dashboard.ctaTitle}
            onPress={() => instantPush('/create')}
            style={({ pressed }) => [styles.hero, pressed && styles.heroPressed]}
          >
            <View style={styles.shield}>
              <Text style={styles.shieldIcon}>🛡️</Text>
            </View>
            <View style={styles.heroTexts}>
              <Text
                maxFontSizeMultiplier={largeTypeGrowth}
                style={[
                  styles.heroTitle,
                  narrow && /\S{9}/.test(content.dashboard.ctaTitle) && styles.longWords,
                ]}
              >
                {content.dashboard.ctaTitle}
              </Text>
              <Text style={styles.heroHint}>{t('uiCopy.bonyezaHapaKddbbe9')}</Text>
            </View>
            <Text style={styles.heroArrow}>›</Text>
          </Pressable>
        ) : null}

        {products.length > 0 ? (
          <View style={styles.pair}>
            {products.map((product) => (
              <ProductCard key={product.id} product={product} />
            ))}
          </View>
        ) : null}

        {featureControlLocalPreviewEnabled ? (
          <AppButton
            title={t('dashboard.copy.klOCALFEATUREPREVIEWCONTROLSf1a503e7')}
            variant="secondary"
            onPress={() => instantPush('/feature-preview')}
          />
        ) : null}
      </ScrollView>

      <BottomNav
        roleWorkspaces={workspaces.roleWorkspaces}
        roleSwitchBusy={workspaces.roleSwitchBusy}
        messageAttentionCount={unreadChats + unreadCount}
        onOpenWorkspace={workspaces.openRoleWorkspace}
      />

      {welcome ? (
        <CelebrationOverlay
          visible
          {...welcome}
          title={t(`dashboard.welcome.${greeting}.title`, { firstName })}
          message={t(`dashboard.welcome.${greeting}.message`)}
          skipLabel={t('dashboard.welcome.skipButton')}
          continueLabel={t('common.actions.continue')}
          onDismiss={dismissWelcome}
        />
      ) : null}
    </View>
  );
}

type LauncherProps = { label: string; fill: string; onPress: () => void; children: ReactNode };

/**
 * One label serves as both the visible text and the spoken name. The visible text is cut after two
 * lines, but a screen reader still gets all of it. The icon comes in as children, so each caller
 * decides on its image and tint.
 */
function Launcher({ label, fill, onPress, children }: LauncherProps) {
  const styles = useStyles();
  // The tile's style has flex 1, so two launchers share their row equally and a single one
  // stretches over the full width when the other is switched off.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.launcher, pressed && styles.pressed]}
    >
      <View style={[styles.launcherFill, { backgroundColor: fill }]}>{children}</View>
      <Text numberOfLines={2} style={styles.launcherLabel}>
        {label}
      </Text>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => {
  // The shared frame is spread first in the styles that use it, so what follows can replace parts
  // of it. The search field does so with its own background but keeps the border and radius.
  const card = {
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  } as const;
  // In the large card the texts take the width left between shield and arrow, which is why long
  // words need a smaller size there. The longWords style is listed after heroTitle where it is
  // applied, so it replaces the 22 and 28 of size and line height with 17 and 23 and drops the
  // letter spacing, while weight and colour remain.
  return {
    screen: { flex: 1, backgroundColor: colors.background },
    page: { gap: spacing.md, paddingHorizontal: spacing.md, paddingTop: spacing.md, paddingBottom: 20 },
    brand: { fontSize: 28, lineHeight: 36, fontWeight: '900', color: colors.text },
    pressed: { backgroundColor: colors.surfaceAlt },
    search: {
      ...card,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 52,
      paddingHorizontal: spacing.md,
      backgroundColor: colors.surfaceAlt,
    },
    searchIcon: { fontSize: 18, lineHeight: 24 },
    searchText: { flex: 1, fontSize: typography.fontSize.md, color: colors.textMuted },
    pair: { flexDirection: 'row', gap: spacing.sm },
    launcher: {
      ...card,
      flex: 1,
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xs,
      paddingVertical: spacing.md + 4,
    },
    launcherFill: {
      width: 64,
      height: 64,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    launcherIcon: { width: 38, height: 38 },
    launcherLabel: {
      fontSize: typography.fontSize.md,
      fontWeight: '800',
      textAlign: 'center',
      color: colors.text,
    },
    health: {
      ...card,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 60,
      paddingHorizontal: spacing.md,
    },
    healthIcon: { fontSize: 26, lineHeight: 32 },
    healthLabel: { flex: 1, fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
    chevron: { fontSize: 24, color: colors.textMuted },
    hero: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: 100,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md + 2,
      borderRadius: radius.lg,
      backgroundColor: colors.elevated,
      shadowColor: colors.elevated,
      shadowOpacity: 0.28,
      shadowRadius: 12,
      shadowOffset: { width: 0, height: 6 },
      elevation: 6,
    },
    heroPressed: { opacity: 0.9 },
    shield: {
      width: 56,
      height: 56,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.primary,
    },
    shieldIcon: { fontSize: 28, lineHeight: 36 },
    heroTexts: { flex: 1, gap: 2 },
    heroTitle: {
      fontSize: 22,
      lineHeight: 28,
      fontWeight: '900',
      letterSpacing: 0.3,
      color: colors.textInverse,
    },
    // One long word must fit between the shield and the arrow of a small phone.
    longWords: { fontSize: 17, lineHeight: 23, letterSpacing: 0 },
    heroHint: { fontSize: typography.fontSize.md, color: '#CBD5E1' },
    heroArrow: { fontSize: 30, color: colors.textInverse },
  };
});
