import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { Text, View } from 'react-native';

import { productRefOf } from '@/api/productLinks';
import { resolveProductPublicRef } from '@/api/shops';
import AppButton from '@/components/AppButton';
import Logo from '@/components/Logo';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { instantPush, instantReplace, runAfterNavigationTransition } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** Where a shared link lands: leads to the product, by way of the sign-in for whoever is signed out. */
export default function SharedProductGatewayScreen() {
  const ref = productRefOf(firstParam(useLocalSearchParams().productId));
  const { currentUser, loadingAuth } = useAuth();
  const signedIn = !loadingAuth && Boolean(currentUser);
  useLeadToProduct(ref, signedIn);
  const styles = useStyles();
  return (
    <Screen>
      <View style={styles.middle}>
        {loadingAuth || signedIn ? <Spinner large /> : <SignInCard productRef={ref} />}
      </View>
    </Screen>
  );
}

function useLeadToProduct(ref: string, signedIn: boolean) {
  useEffect(() => {
    if (!signedIn) return;
    let here = true;
    const move = (target: Parameters<typeof instantReplace>[0]) => {
      if (here) instantReplace(target);
    };
    const withdraw = runAfterNavigationTransition(async () => {
      if (!ref) return move('/shops');
      try {
        const productId = await resolveProductPublicRef(ref);
        move({ pathname: '/shops/product-details', params: { productId } });
      } catch {
        // The other products are the best answer to a link that leads nowhere.
        move('/shops');
      }
    });
    return () => {
      here = false;
      withdraw();
    };
  }, [ref, signedIn]);
}

function SignInCard({ productRef }: { productRef: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Logo width={185} />
      <Text accessibilityRole="header" style={styles.title}>
        {t('shops.product.sharedLoginTitle')}
      </Text>
      <Text style={styles.message}>
        {t(productRef ? 'shops.product.sharedLoginMessage' : 'shops.product.publicUnavailableMessage')}
      </Text>
      <AppButton
        title={t('shops.product.sharedLoginButton')}
        disabled={!productRef}
        onPress={() => instantPush({ pathname: '/auth/login', params: { productId: productRef } })}
      />
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '100%',
    maxWidth: 430,
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.xl,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: '800',
    color: colors.text,
  },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
}));
