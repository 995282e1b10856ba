/*
 * Shows the welcome screen for people without a session, with a language row as its header and one
 * button that pushes the login route.
 */
import LanguageRow from '@/components/accounts/LanguageRow';
import SignInScreen from '@/components/accounts/SignInScreen';
import ContinueButton from '@/components/ContinueButton';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** Greets whoever is not signed in. */
export default function Home() {
  const { content } = useContentConfig();
  // Title, message and button text all come from the content config.
  const { title, message, ctaLabel } = content.welcome;
  return (
    <SignInScreen
      header={<LanguageRow />}
      logoWidth={300}
      title={title}
      subtitle={message}
      action={<ContinueButton title={ctaLabel} onPress={() => instantPush('/auth/login')} />}
    />
  );
}
