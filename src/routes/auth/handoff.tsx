import SignInScreen from '@/components/accounts/SignInScreen';
import ContinueButton from '@/components/ContinueButton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Where links of VUBusiness lead. The app takes no sign-in from them, so each of them counts as expired. */
export default function VumaroBusinessWebHandoffScreen() {
  const { t } = useContentConfig();
  return (
    <SignInScreen
      title={t('auth.login.title')}
      subtitle={localizedCopy('lit.8d1b545c0d')}
      action={
        <ContinueButton
          title={t('helpCenter.returnLoginButton')}
          onPress={() => instantReplace('/auth/login')}
        />
      }
    />
  );
}
