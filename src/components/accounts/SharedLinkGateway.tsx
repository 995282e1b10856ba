import { Redirect, type Href } from 'expo-router';
import { Text, View } from 'react-native';

import { isTransientSessionError } from '@/api/accounts';
import { isShopsDisabledError } from '@/api/shops';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import LoadState from '@/components/LoadState';
import Logo from '@/components/Logo';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { instantBackOr, instantPush } from '@/hooks/navigation';
import { useHomePath } from '@/hooks/useHomePath';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type SharedLinkGatewayProps = {
  /** The word that stands for what was shared; empty when the link holds none. */
  linkRef: string;
  /** Where what was shared is shown. */
  find: (linkRef: string) => Promise<Href>;
  /** For a link that leads nowhere: the best answer are the others of its kind. */
  others: Href;
  /** The sign-in, which leads back here. */
  signIn: Href;
  words: { title: string; message: string; button: string };
};

/** Where a shared link lands: leads on to what it speaks of, by way of the sign-in for whoever is signed out. */
export default function SharedLinkGateway({ linkRef, find, others, signIn, words }: SharedLinkGatewayProps) {
  const { currentUser, loadingAuth } = useAuth();
  const { mode } = useAdminPanel();
  const home = useHomePath();
  const { t } = useContentConfig();
  const styles = useStyles();
  const signedIn = !loadingAuth && currentUser !== null;
  const { data, error, ...reading } = useScreenQuery({
    queryKey: ['shared-link', others, linkRef],
    queryFn: () => find(linkRef),
    enabled: signedIn && linkRef !== '',
  });

  // The panel has no shelves and no courses: what was shared cannot open there.
  if (mode === 'admin') return <Redirect href={home} />;
  if (signedIn && data) return <Redirect href={data} />;
  // The page of a product says that the shops are closed.
  if (signedIn && isShopsDisabledError(error)) {
    return <Redirect href={{ pathname: '/shops/product-details', params: { productId: linkRef } }} />;
  }
  if (signedIn && (!linkRef || (error && !isTransientSessionError(error)))) return <Redirect href={others} />;
  return (
    <Screen>
      <View style={styles.middle}>
        {signedIn || loadingAuth ? (
          <LoadState {...reading} loading={!error} error={error} skeleton={<Spinner large />} />
        ) : (
          <Card style={styles.card}>
            <Logo width={185} />
            <Text accessibilityRole="header" style={styles.title}>
              {words.title}
            </Text>
            <Text style={styles.message}>{words.message}</Text>
            <AppButton title={words.button} disabled={!linkRef} onPress={() => instantPush(signIn)} />
            {linkRef ? null : (
              <AppButton
                title={t('common.actions.back')}
                variant="ghost"
                onPress={() => instantBackOr(home)}
              />
            )}
          </Card>
        )}
      </View>
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: '100%', maxWidth: 430, alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
}));
