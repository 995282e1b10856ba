/*
 * Starts the app's background helpers, nests the providers and decides what fills the window.
 * AppNavigator reads the state of theme, content, sign-in and admin panel, and shows the first
 * that applies: a waiting view, the maintenance notice, or the navigator. Which routes exist
 * follows from the viewer, so signing in or out changes the guards and nothing here navigates. A
 * locked session is covered by the PIN screen, drawn over the navigator's place.
 */
import { Stack } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { startNetworkWarmup } from '@/api/core/networkWarmup';
import { hydrateVumaroMallCacheFromDisk, warmVumaroMallCatalog } from '@/api/mallCache';
import { warmMessageInboxCache } from '@/api/messageInbox';
import { showPushInBackground } from '@/api/pushMessaging';
import AlertHost from '@/components/AlertHost';
import LockedAway from '@/components/session/LockedAway';
import SessionPinLockScreen from '@/components/session/SessionPinLockScreen';
import SharedUpkeep from '@/components/session/SharedUpkeep';
import { useLockedAway } from '@/components/session/useLockedAway';
import Spinner from '@/components/Spinner';
import StartupErrorBoundary from '@/components/StartupErrorBoundary';
import SystemBars from '@/components/SystemBars';
import { useViewer } from '@/hooks/useViewer';
import { watchBrowserBack } from '@/platform/hardwareBack';
import { pressByEveryKey } from '@/platform/keyboard';
import { loadScreensPatiently } from '@/platform/patientLoading';
import { warmScreens } from '@/platform/warmScreens';
import { AdminPanelProvider, useAdminPanel } from '@/providers/AdminPanelProvider';
import { AuthProvider, useAuth } from '@/providers/AuthProvider';
import { ConfirmationProvider } from '@/providers/ConfirmationProvider';
import { ContentConfigProvider, useContentConfig } from '@/providers/ContentConfigProvider';
import { NotificationProvider } from '@/providers/NotificationProvider';
import { TransactionProvider } from '@/providers/TransactionProvider';
import { userKeyOf } from '@/rules/accounts';
import { isAppBlocked } from '@/rules/featureSwitches';
import { ROUTE_GROUPS } from '@/rules/routeGroups';
import { ThemeProvider, useTheme } from '@/theme';

// These run once, when the module loads and before anything renders, so they can use no provider.
// The cache is read from disk without waiting, and the first render does not depend on it.
loadScreensPatiently();
watchBrowserBack();
pressByEveryKey();
startNetworkWarmup();
showPushInBackground();
void hydrateVumaroMallCacheFromDisk();

/** A line carries few calls at a time, and what the first screen asks for goes first. */
const FETCH_AHEAD_AFTER_MS = 2_000;

/** Each layer reads only the layers outside it, so the order is fixed. */
export default function RootLayout() {
  // AlertHost stands beside AppNavigator, not inside it, so it stays mounted while the navigator
  // gives way to the waiting view or the maintenance notice.
  return (
    <StartupErrorBoundary>
      <ThemeProvider>
        <SystemBars />
        <ContentConfigProvider>
          <AuthProvider>
            <AdminPanelProvider>
              <TransactionProvider>
                <NotificationProvider>
                  <ConfirmationProvider>
                    <AppNavigator />
                    <AlertHost />
                  </ConfirmationProvider>
                </NotificationProvider>
              </TransactionProvider>
            </AdminPanelProvider>
          </AuthProvider>
        </ContentConfigProvider>
      </ThemeProvider>
    </StartupErrorBoundary>
  );
}

/** Decides what the window shows. It never moves between screens: it only declares which of them exist. */
function AppNavigator() {
  // All hooks come before the early returns below, since React needs the same hooks in the same
  // order at every render.
  const { theme, loadingTheme } = useTheme();
  const { content, restored } = useContentConfig();
  const { currentUser, loadingAuth, sessionLocked, unlockInactiveSession, signOut } = useAuth();
  const { loadingAdminPanel } = useAdminPanel();
  const viewer = useViewer();
  const lockedAway = useLockedAway(sessionLocked);

  const userKey = userKeyOf(currentUser);
  // Hangs on the key and not on currentUser, so a renewed object for the same person does not
  // fetch again. Nothing is fetched ahead while nobody is signed in or the session is locked;
  // unlocking runs it anew.
  useEffect(() => {
    if (!userKey || sessionLocked) return;
    void warmMessageInboxCache(userKey);
    const timer = setTimeout(() => {
      void warmVumaroMallCatalog();
      warmScreens();
    }, FETCH_AHEAD_AFTER_MS);
    // Someone who signs out or is locked after 1.5 seconds never starts the catalogue or the
    // screens. The inbox request has left by then and is not called back.
    return () => clearTimeout(timer);
  }, [userKey, sessionLocked]);

  // Without restored, the first screen could speak another language than the last run did. The
  // admin panel is waited for only when the user has an admin role, so nobody else is held up by
  // it. Turning busy again later unmounts the navigator along with its screens.
  const busy =
    !restored || loadingTheme || loadingAuth || (Boolean(currentUser?.adminRole) && loadingAdminPanel);
  if (busy) return <BusyView />;

  const { maintenance, featureFlags } = content;
  // Asked only after the wait, when the language is known, and before the navigator, so a blocked
  // app mounts no screen at all. The providers outside stay mounted, so new content can lift the
  // block without a restart.
  if (isAppBlocked(maintenance, featureFlags)) {
    return <MaintenanceScreen title={maintenance.title} message={maintenance.message} />;
  }

  // A route whose guard is false does not exist for the navigator. The position can serve as key
  // as long as ROUTE_GROUPS keeps its order while the app runs. The PIN screen comes last and
  // needs a user as well as the lock, because it greets by name: the profile name, or the full
  // name where that is empty.
  return (
    <View style={styles.fill}>
      <SharedUpkeep />
      <LockedAway locked={lockedAway}>
        <Stack
          screenOptions={{
            headerShown: false,
            animation: 'none',
            freezeOnBlur: true,
            contentStyle: { backgroundColor: theme.colors.background },
          }}
        >
          {ROUTE_GROUPS.map((group, position) => (
            <Stack.Protected key={position} guard={group.allows(viewer)}>
              {group.routes.map((name) => (
                <Stack.Screen key={name} name={name} />
              ))}
            </Stack.Protected>
          ))}
        </Stack>
      </LockedAway>
      {currentUser && sessionLocked ? (
        <View style={styles.lock}>
          <SessionPinLockScreen
            displayName={currentUser.profileName || currentUser.fullName}
            onUnlock={unlockInactiveSession}
            onExit={signOut}
          />
        </View>
      ) : null}
    </View>
  );
}

/** A start that is over in a blink shows no spinner, so it comes one turn late. */
function BusyView() {
  const { colors } = useTheme().theme;
  const [spinning, setSpinning] = useState(false);
  useEffect(() => {
    // Even a delay of 0 lets the first render pass with the bare background. If the wait ends
    // before the timer fires, the cleanup cancels it and no spinner appears.
    const timer = setTimeout(() => setSpinning(true), 0);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.centered, { backgroundColor: colors.background }]}>
      {spinning ? <Spinner large /> : null}
    </View>
  );
}

/**
 * Offers no button: the notice goes away when the content changes and AppNavigator renders again.
 */
function MaintenanceScreen({ title, message }: { title: string; message: string }) {
  const { colors } = useTheme().theme;
  return (
    <View style={[styles.centered, { backgroundColor: colors.background }]}>
      <Text style={styles.maintenanceIcon}>🛠️</Text>
      <Text accessibilityRole="header" style={[styles.maintenanceTitle, { color: colors.text }]}>
        {title}
      </Text>
      <Text style={[styles.maintenanceMessage, { color: colors.textSecondary }]}>{message}</Text>
    </View>
  );
}

/**
 * The lock carries both zIndex and elevation because Android also stacks views by elevation; with
 * zIndex alone, a raised view could show above it there.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  lock: { ...StyleSheet.absoluteFill, zIndex: 10000, elevation: 10000 },
  maintenanceIcon: { fontSize: 64, lineHeight: 80 },
  maintenanceTitle: { fontSize: 26, fontWeight: '900', textAlign: 'center' },
  maintenanceMessage: { maxWidth: 360, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
