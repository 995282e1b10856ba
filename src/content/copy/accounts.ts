import { SHORTEST_PANEL_PASSWORD } from '@/rules/adminLimits';

import type { CopyTexts } from '../copyCatalogue';

/** Signing in, registration, PIN and session. */
export const copy = {
  'lit.3adadd31e7': { sw: 'PIN', en: 'PIN', fr: 'Code PIN' },
  'lit.9b197e46ea': { sw: 'Namba ya pili', en: 'Secondary number', fr: 'Deuxième numéro' },

  // Auth session provider
  'deep.504889a23f97': {
    sw: 'Usajili wa akaunti haujakamilika.',
    en: 'Account registration is incomplete.',
    fr: 'L’inscription du compte est incomplète.',
  },
  'deep.65982a8058f2': {
    sw: 'Session ya akaunti haijalingana na uthibitisho wa simu.',
    en: 'Account session does not match phone verification.',
    fr: 'La session du compte ne correspond pas à la vérification du téléphone.',
  },
  'deep.22f042c901b0': { sw: 'limechukua muda mrefu', en: 'took too long', fr: 'a pris trop de temps' },
  'deep.1d89255d2fbb': {
    sw: 'Session ya PIN haijalingana na akaunti hii.',
    en: 'PIN session does not match this account.',
    fr: 'La session du code PIN ne correspond pas à ce compte.',
  },

  // PIN authentication and trusted device
  'deep.f5f8b23a29ea': {
    sw: 'Kifaa hiki hakiwezi kuhifadhi Device Key ya Vumaro kwa usalama.',
    en: 'This device cannot securely store the Vumaro Device Key.',
    fr: 'Cet appareil ne peut pas conserver la clé d’appareil Vumaro en toute sécurité.',
  },
  'deep.bf5337982f9e': {
    sw: 'Session ya PIN haijapatikana.',
    en: 'PIN session was not found.',
    fr: 'La session du code PIN est introuvable.',
  },
  'deep.45c4c57ac9eb': {
    sw: 'Session ya Vumaro haijafunguka.',
    en: 'Vumaro session did not open.',
    fr: 'La session Vumaro ne s’est pas ouverte.',
  },
  'deep.f2fe1709be55': {
    sw: 'Admin session haijapatikana.',
    en: 'Admin session was not found.',
    fr: 'La session Admin est introuvable.',
  },
  'deep.c59c1467af8b': {
    sw: 'Session ya Admin haijafunguka.',
    en: 'Admin session did not open.',
    fr: 'La session Admin ne s’est pas ouverte.',
  },
  'deep.174b5a2e88ae': {
    sw: 'Session mpya ya PIN haijapatikana.',
    en: 'New PIN session was not found.',
    fr: 'La nouvelle session du code PIN est introuvable.',
  },
  'res.886e1f730d60': {
    sw: 'PIN yako mpya imewekwa.',
    en: 'Your new PIN has been set.',
    fr: 'Votre nouveau code PIN a été défini.',
  },
  'deep.d43e917a5c54': {
    sw: 'Session mpya ya uthibitisho haijapatikana.',
    en: 'New verification session was not found.',
    fr: 'La nouvelle session de vérification est introuvable.',
  },
  'deep.e2bfe74f2124': {
    sw: 'Session ya uthibitisho haijafunguka.',
    en: 'Verification session did not open.',
    fr: 'La session de vérification ne s’est pas ouverte.',
  },
  'deep.f14fac15bd4d': {
    sw: 'Session ya Vumaro haijafunguka baada ya kubadilisha PIN.',
    en: 'Vumaro session did not open after changing the PIN.',
    fr: 'La session Vumaro ne s’est pas ouverte après le changement du code PIN.',
  },

  'session.ended.title': { sw: 'Ingia tena', en: 'Sign in again', fr: 'Reconnectez-vous' },
  'session.ended.message': {
    sw: 'Muda wako wa kuingia umeisha. Malipo na miamala yako ipo salama kwenye Activity.',
    en: 'Your sign-in has ended. Your payments and transactions are safe, under Activity.',
    fr: 'Votre connexion a pris fin. Vos paiements et transactions sont en sécurité, dans Activité.',
  },
  'session.accountGone.title': { sw: 'Akaunti imefutwa', en: 'Account deleted', fr: 'Compte supprimé' },
  'session.accountGone.message': {
    sw: 'Akaunti hii imefutwa, kwa hiyo umetolewa kwenye simu hii pia.',
    en: 'This account was deleted, so you have been signed out on this phone too.',
    fr: 'Ce compte a été supprimé ; vous avez donc été déconnecté de ce téléphone aussi.',
  },
  'session.deviceKeyUnsound': {
    sw: 'Device Key ya Vumaro haijatengenezwa vizuri.',
    en: 'The Vumaro Device Key was not made properly. Try again.',
    fr: 'La clé d’appareil Vumaro n’a pas été créée correctement. Réessayez.',
  },
  'session.pinRequired': {
    sw: 'Ingiza PIN yenye tarakimu 4.',
    en: 'Enter your 4-digit PIN.',
    fr: 'Saisissez votre code PIN à 4 chiffres.',
  },
  'session.pinWrong': {
    sw: 'PIN si sahihi. Umebakiza majaribio {{left}}.',
    en: 'Wrong PIN. Attempts left: {{left}}.',
    fr: 'Code PIN incorrect. Tentatives restantes : {{left}}.',
  },
  'session.pinLocked': {
    sw: 'PIN imefungwa kwa dakika 15 baada ya majaribio 3 yasiyo sahihi.',
    en: 'The PIN is locked for 15 minutes after 3 wrong attempts.',
    fr: 'Le code PIN est bloqué pendant 15 minutes après 3 tentatives incorrectes.',
  },
  'session.pinLockedFor': {
    sw: 'PIN imefungwa kwa muda. Jaribu tena baada ya dakika {{minutes}}.',
    en: 'The PIN is locked for now. Try again in {{minutes}} min.',
    fr: 'Le code PIN est bloqué pour le moment. Réessayez dans {{minutes}} min.',
  },
  'session.pinConfirmed': {
    sw: 'PIN imethibitishwa.',
    en: 'The PIN is confirmed.',
    fr: 'Le code PIN est confirmé.',
  },
  'session.pinChanged': {
    sw: 'PIN yako imebadilishwa.',
    en: 'Your PIN has been changed.',
    fr: 'Votre code PIN a été modifié.',
  },
  'session.pinChangeUnknown': {
    sw: 'Vumaro haijajibu, kwa hiyo haijulikani kama PIN imebadilishwa. Jaribu kwanza PIN mpya; ikikataliwa, PIN ya zamani bado inafanya kazi.',
    en: 'Vumaro did not answer, so your PIN may or may not have changed. Try the new PIN first; if it is refused, the old one still works.',
    fr: 'Vumaro n’a pas répondu : votre code PIN a peut-être changé. Essayez d’abord le nouveau ; s’il est refusé, l’ancien fonctionne toujours.',
  },
  'session.pinKnownToOthers': {
    sw: 'Akaunti ni mpya au imerudishwa karibuni: wengine wanaweza kujua PIN hii. Weka PIN mpya; simu zako nyingine zitaiomba pia.',
    en: 'This account is new or was given back lately, so others may know this PIN. Set a new one; your other phones will ask for it, too.',
    fr: 'Ce compte est nouveau ou a été rendu récemment : d’autres connaissent peut-être ce code PIN. Définissez-en un nouveau ; vos autres téléphones le demanderont aussi.',
  },
  'session.keepPinToYourself': {
    sw: 'Usimwambie mtu yeyote PIN mpya.',
    en: 'Tell nobody your new PIN.',
    fr: 'Ne donnez votre nouveau code PIN à personne.',
  },

  // Account lookup service
  'deep.1bdba8b96374': {
    sw: 'Session ya uthibitisho haijapatikana.',
    en: 'Verification session was not found.',
    fr: 'La session de vérification est introuvable.',
  },
  'deep.4c45ba93ed60': {
    sw: 'Haiwezekani kuendelea na taarifa ulizoweka. Hakiki taarifa au wasiliana na msaada.',
    en: 'Cannot continue with the information provided. Check the information or contact support.',
    fr: 'Impossible de continuer avec les informations fournies. Vérifiez les informations ou contactez l’assistance.',
  },

  // Session PIN lock screen
  'lit.a49f704d08': {
    sw: 'PIN ya kufungua Vumaro',
    en: 'PIN to unlock Vumaro',
    fr: 'Code PIN pour déverrouiller Vumaro',
  },

  // PIN verification modal
  'res.24c4209d39d5': { sw: 'Thibitisha kwa PIN', en: 'Confirm with PIN', fr: 'Confirmer avec le code PIN' },
  'manual.pinVerifyPrompt': {
    sw: 'Ingiza PIN yako ya Vumaro kuthibitisha hatua hii.',
    en: 'Enter your Vumaro PIN to confirm this action.',
    fr: 'Saisissez votre code PIN Vumaro pour confirmer cette action.',
  },
  'manual.confirm': { sw: 'THIBITISHA', en: 'CONFIRM', fr: 'CONFIRMER' },
  'lit.147c4c5247': { sw: 'Onyesha PIN', en: 'Show PIN', fr: 'Afficher le code PIN' },
  'lit.26010fb503': { sw: 'FICHA', en: 'HIDE', fr: 'MASQUER' },
  'lit.7ea8fdd21a': { sw: 'Ficha PIN', en: 'Hide PIN', fr: 'Masquer le code PIN' },
  'lit.91c43bc24f': { sw: 'ONYESHA', en: 'SHOW', fr: 'AFFICHER' },
  'lit.df5398a889': {
    sw: 'Session ya akaunti haijapatikana. Ingia tena.',
    en: 'Account session not found. Sign in again.',
    fr: 'La session du compte est introuvable. Reconnectez-vous.',
  },
  'lit.87ef144fa6': {
    sw: 'Weka PIN sahihi yenye tarakimu 4.',
    en: 'Enter a valid 4-digit PIN.',
    fr: 'Saisissez un code PIN valide à 4 chiffres.',
  },
  'deep.e63687d741be': {
    sw: 'PIN haijathibitishwa. Jaribu tena.',
    en: 'PIN was not verified. Try again.',
    fr: 'Le code PIN n’a pas été vérifié. Réessayez.',
  },

  // Admin panel session
  'deep.16c0cafe9a65': {
    sw: 'Admin Panel session haijapatikana.',
    en: 'Admin Panel session was not found.',
    fr: 'La session du panneau Admin est introuvable.',
  },

  // Session inactivity lock and unlock
  'deep.045fdbcfc124': {
    sw: 'Session iliyofungwa haijapatikana.',
    en: 'The locked session was not found.',
    fr: 'La session verrouillée est introuvable.',
  },
  'deep.20a732625e05': {
    sw: 'Session ya akaunti haijalingana. Ingia tena kwa namba na PIN.',
    en: 'Account session does not match. Sign in again with your number and PIN.',
    fr: 'La session du compte ne correspond pas. Reconnectez-vous avec votre numéro et votre code PIN.',
  },

  // Phone numbers and registration countries
  'deep.90ce1b5b66bd': {
    sw: 'Chagua nchi sahihi.',
    en: 'Choose a valid country.',
    fr: 'Choisissez un pays valide.',
  },
  'deep.cbba600973d1': {
    sw: 'Tafadhali andika namba sahihi ya simu.',
    en: 'Please enter a valid phone number.',
    fr: 'Veuillez saisir un numéro de téléphone valide.',
  },
  'deep.8bb0ea8ebf35': {
    sw: 'Namba hii hailingani na {{v0}}.',
    en: 'number this does not match na {{v0}}.',
    fr: 'Ce numéro ne correspond pas au pays choisi ({{v0}}).',
  },
  'deep.8f6a84410980': {
    sw: 'Tafadhali andika namba sahihi ya {{v0}}.',
    en: 'Please enter a valid {{v0}} number.',
    fr: 'Veuillez saisir un numéro valide pour le pays choisi ({{v0}}).',
  },
  'deep.bc02fb6f32cf': {
    sw: 'Tafadhali andika namba sahihi ya simu ya Tanzania.',
    en: 'Please enter a valid Tanzania phone number.',
    fr: 'Veuillez saisir un numéro de téléphone tanzanien valide.',
  },

  // Sign-in screen
  'lit.89b86ab0e6': { sw: 'Lugha', en: 'Language', fr: 'Langue' },
  'lit.5640c40be9': {
    sw: 'Akaunti imepatikana. Inafungua PIN...',
    en: 'Account found. Opening PIN...',
    fr: 'Compte trouvé. Ouverture du code PIN...',
  },
  'deep.a31567472af7': {
    sw: 'Akaunti haijapatikana. Bonyeza ENDELEA kuchagua nchi yako.',
    en: 'Account not found. Tap CONTINUE to choose your country.',
    fr: 'Compte introuvable. Appuyez sur CONTINUER pour choisir votre pays.',
  },
  'lit.f959f64ccf': { sw: 'Tatizo la Kuingia', en: 'Login Error', fr: 'Erreur de connexion' },
  'lit.34ae48983c': {
    sw: 'Inaangalia namba yako...',
    en: 'Checking your number...',
    fr: 'Vérification de votre numéro...',
  },
  'lit.70dbd61688': {
    sw: 'Chagua nchi yako...',
    en: 'Choose your country...',
    fr: 'Choisissez votre pays...',
  },
  'lit.61efbe78a0': {
    sw: 'Namba haijapatikana. Chagua nchi yako...',
    en: 'Number not found. Choose your country...',
    fr: 'Numéro introuvable. Choisissez votre pays...',
  },

  // Registration country choice
  'lit.fbe30d338c': { sw: 'Namba si sahihi', en: 'Invalid number', fr: 'Numéro invalide' },
  'res.f7848f5b35f9': {
    sw: 'Imeshindikana kuendelea.',
    en: 'Could not continue.',
    fr: 'Impossible de continuer.',
  },
  'tpl.8b384143e6': { sw: '{{v0}} {{v1}}', en: '{{v0}} {{v1}}', fr: '{{v0}} {{v1}}' },

  // PIN sign-in screen
  'lit.4e195da7c9': { sw: 'PIN si sahihi', en: 'Invalid PIN', fr: 'Code PIN invalide' },
  'lit.a61841190e': {
    sw: 'Tafadhali weka PIN ya tarakimu 4.',
    en: 'Please enter a 4-digit PIN.',
    fr: 'Veuillez saisir un code PIN à 4 chiffres.',
  },
  'lit.0616feb813': {
    sw: 'Weka password yako ya Admin Panel.',
    en: 'Enter your Admin Panel password.',
    fr: 'Saisissez votre mot de passe du panneau Admin.',
  },
  'lit.9de2f53fda': {
    sw: 'Password haijakamilika',
    en: 'Password is incomplete',
    fr: 'Le mot de passe est incomplet',
  },
  'deep.242486e151cd': {
    sw: 'Akaunti hii hairuhusiwi kutumia Admin access ya dharura.',
    en: 'This account is not allowed to use emergency Admin access.',
    fr: 'Ce compte n’est pas autorisé à utiliser l’accès Admin d’urgence.',
  },
  'lit.31aa72752f': { sw: 'Admin Access', en: 'Admin Access', fr: 'Accès Admin' },
  'res.025c3e06d3c3': {
    sw: 'Admin access haijakamilika.',
    en: 'Admin access was not completed.',
    fr: 'L’accès Admin n’a pas abouti.',
  },
  'lit.1bddcddc27': { sw: 'Ficha password', en: 'Hide password', fr: 'Masquer le mot de passe' },
  'lit.3d29924810': { sw: 'Onyesha password', en: 'Show password', fr: 'Afficher le mot de passe' },
  'res.63d1e6e52fd1': {
    sw: 'Imeshindikana kukamilisha kuingia.',
    en: 'Login was not completed.',
    fr: 'La connexion n’a pas abouti.',
  },
  'lit.3c4fb99387': {
    sw: 'Session ya uthibitisho wa Admin haijapatikana.',
    en: 'Admin verification session not found.',
    fr: 'La session de vérification Admin est introuvable.',
  },
  'lit.d6052482ad': { sw: 'Tafadhali subiri', en: 'Please wait', fr: 'Veuillez patienter' },
  'lit.c50a1aae61': { sw: 'FUNGUA HELP CENTER', en: 'OPEN HELP CENTER', fr: 'OUVRIR LE CENTRE D’AIDE' },
  'manual.pinLocked': { sw: 'PIN imefungwa', en: 'PIN is locked', fr: 'Le code PIN est bloqué' },
  'lit.77fcd97b70': {
    sw: 'Akaunti hii bado haina PIN. Wasiliana na Vumaro upate PIN ya muda, ingia, kisha utengeneze PIN yako.',
    en: 'This account does not have a PIN yet. Contact Vumaro to receive a temporary PIN, sign in, and create your own PIN.',
    fr: 'Ce compte n’a pas encore de code PIN. Contactez Vumaro pour recevoir un code PIN temporaire, connectez-vous, puis créez votre propre code PIN.',
  },
  'lit.dc540b9695': {
    sw: 'PIN haijawekwa',
    en: 'PIN has not been set',
    fr: 'Le code PIN n’a pas été défini',
  },
  'lit.c3310c33e6': {
    sw: 'PIN ya muda imeisha',
    en: 'Temporary PIN has expired',
    fr: 'Le code PIN temporaire a expiré',
  },

  // Registration screen
  'deep.6ee2c65a9b33': {
    sw: 'Imeshindikana kufungua Sera ya Faragha.',
    en: 'Could not open the Privacy Policy.',
    fr: 'Impossible d’ouvrir la Politique de confidentialité.',
  },
  'final.fd8a8a047163': { sw: 'Tatizo la Link', en: 'Link Error', fr: 'Erreur de lien' },
  'lit.6beeb508c1': { sw: 'Kosa', en: 'Error', fr: 'Erreur' },
  'lit.b04233cd0c': { sw: 'Weka jina la kwanza.', en: 'Enter first name.', fr: 'Saisissez le prénom.' },
  'lit.acc973eaa5': {
    sw: 'Weka jina la mwisho.',
    en: 'Enter last name.',
    fr: 'Saisissez le nom de famille.',
  },
  'lit.9fdd9785f4': {
    sw: 'Namba ya NIDA lazima iwe na tarakimu 20.',
    en: 'The NIDA number must contain 20 digits.',
    fr: 'Le numéro NIDA doit comporter 20 chiffres.',
  },
  'lit.9f82ec89a8': {
    sw: 'Weka namba sahihi ya kitambulisho.',
    en: 'Enter a valid ID number.',
    fr: 'Saisissez un numéro de pièce d’identité valide.',
  },
  'lit.04626162d9': {
    sw: 'Weka email sahihi au acha sehemu ya email wazi.',
    en: 'Enter a valid email or leave the email field blank.',
    fr: 'Saisissez une adresse e-mail valide ou laissez le champ e-mail vide.',
  },
  'lit.0f0eed3190': { sw: 'Email si sahihi', en: 'Invalid email', fr: 'E-mail invalide' },
  'lit.41227900d9': {
    sw: 'Tengeneza PIN ya tarakimu 4.',
    en: 'Create a 4-digit PIN.',
    fr: 'Créez un code PIN à 4 chiffres.',
  },
  'lit.95d2abb626': {
    sw: 'PIN hazifanani',
    en: 'PINs do not match',
    fr: 'Les codes PIN ne correspondent pas',
  },
  'lit.b05053765a': {
    sw: 'PIN na uthibitisho wake lazima zifanane.',
    en: 'The PIN and its confirmation must match.',
    fr: 'Le code PIN et sa confirmation doivent être identiques.',
  },
  'lit.462243f741': { sw: 'Namba ya Mwaliko', en: 'Referral Code', fr: 'Code de parrainage' },
  'lit.bdf86d10c5': {
    sw: 'Hakikisha referral code ni sahihi kabla ya kuendelea.',
    en: 'Make sure the referral code is correct before continuing.',
    fr: 'Vérifiez que le code de parrainage est correct avant de continuer.',
  },
  'lit.d30cbd8371': { sw: 'Masharti', en: 'Terms', fr: 'Conditions' },
  'lit.0de50c0f2a': { sw: 'Namba si sahihi', en: 'Invalid number', fr: 'Numéro invalide' },
  'deep.1cb35d8f40be': {
    sw: 'Session ya akaunti mpya haijakamilika. Tafadhali jaribu tena.',
    en: 'New account session is incomplete. Please try again.',
    fr: 'La session du nouveau compte est incomplète. Veuillez réessayer.',
  },
  'lit.0f4fb9e887': { sw: 'Usajili umeshindikana', en: 'Registration failed', fr: 'L’inscription a échoué' },
  'deep.e7ac92a3a2e7': {
    sw: 'Referral code si sahihi au haitumiki.',
    en: 'Referral code is invalid or inactive.',
    fr: 'Le code de parrainage est invalide ou inactif.',
  },
  'lit.344a0813a6': {
    sw: 'Kama umealikwa na Vumaro Partner, weka code yake hapa.',
    en: 'If you were invited by a Vumaro Partner, enter their code here.',
    fr: 'Si un partenaire Vumaro vous a invité, saisissez son code ici.',
  },
  'tpl.76863f937f': {
    sw: '✓ Umealikwa na {{v0}}',
    en: '✓ Umealikwa and {{v0}}',
    fr: '✓ Invitation de {{v0}}',
  },

  // Temporary PIN change
  'lit.92c84fdaed': {
    sw: 'Tengeneza PIN mpya ya tarakimu 4.',
    en: 'Create a new 4-digit PIN.',
    fr: 'Créez un nouveau code PIN à 4 chiffres.',
  },
  'lit.e1b88dea5f': { sw: 'PIN mpya', en: 'New PIN', fr: 'Nouveau code PIN' },
  'lit.7ebb08f19b': {
    sw: 'PIN mpya na uthibitisho wake lazima zifanane.',
    en: 'The new PIN and its confirmation must match.',
    fr: 'Le nouveau code PIN et sa confirmation doivent être identiques.',
  },
  'lit.132e57eaf3': { sw: 'ENDELEA', en: 'CONTINUE', fr: 'CONTINUER' },
  'lit.a61a4f5fea': { sw: 'PIN imewekwa', en: 'PIN set', fr: 'Code PIN défini' },
  'lit.65c0130ce9': {
    sw: 'PIN mpya haijawekwa',
    en: 'New PIN was not set',
    fr: 'Le nouveau code PIN n’a pas été défini',
  },

  // Language options and account links
  'deep.75e376a1748c': {
    sw: 'Jibu la lugha unayopendelea si sahihi.',
    en: 'Preferred language response is invalid.',
    fr: 'La réponse sur la langue préférée n’est pas valide.',
  },
  'account.deletionTakes': {
    sw: 'Hutaweza tena kufungua kozi, vitabu na bidhaa nyingine za kidigitali ulizonunua, wala kutoa mapato yaliyobaki.',
    en: 'You will no longer be able to open the courses, books and other digital products that you bought, nor withdraw the earnings that are left.',
    fr: 'Vous ne pourrez plus ouvrir les cours, livres et autres produits numériques que vous avez achetés, ni retirer les revenus restants.',
  },

  // Business web hand-off
  'lit.8d1b545c0d': {
    sw: 'Link ya kuingia imeisha muda wake au si sahihi. Fungua TESOKA tena kutoka VUBusiness.',
    en: 'The sign-in link has expired or is invalid. Open PROTECT TRANSACTION again from VUBusiness.',
    fr: 'Le lien de connexion a expiré ou n’est pas valide. Ouvrez à nouveau PROTÉGER LA TRANSACTION depuis VUBusiness.',
  },
  // Own words of the sign-in screens
  'signIn.abroad': {
    sw: 'Nje ya Tanzania, anza na code ya nchi, mfano +254.',
    en: 'Outside Tanzania, start with your country code, such as +254.',
    fr: 'Hors de Tanzanie, commencez par l’indicatif du pays, par exemple +254.',
  },
  'signIn.movedTitle': {
    sw: 'Namba hii ilikuwa na akaunti',
    en: 'This number had an account',
    fr: 'Ce numéro avait un compte',
  },
  'signIn.moved': {
    sw: 'Akaunti hiyo imehamia kwenye namba nyingine. Kama ni yako na si wewe uliyeihamisha, andika kwa support. Kama namba hii ni mpya kwako, jisajili siku 30 baada ya akaunti hiyo kuhama.',
    en: 'That account was moved to another number. If it is yours and you did not move it, write to support. If this number is new to you, register 30 days after that account was moved.',
    fr: 'Ce compte est passé à un autre numéro. S’il est à vous et que vous ne l’avez pas déplacé, écrivez au support. Si ce numéro est nouveau pour vous, inscrivez-vous 30 jours après le déplacement de ce compte.',
  },
  'signIn.register': { sw: 'JISAJILI', en: 'REGISTER', fr: 'S’INSCRIRE' },
  'signIn.easyPin': {
    sw: 'PIN hii ni rahisi kukisia: wezi huijaribu kwanza. Chagua nyingine.',
    en: 'This PIN is easy to guess: thieves try it first. Choose another one.',
    fr: 'Ce code PIN est facile à deviner : les voleurs l’essaient en premier. Choisissez-en un autre.',
  },
  'signIn.acceptTermsToFinish': {
    sw: 'Kubali masharti ili ukamilishe usajili.',
    en: 'Accept the terms to finish your registration.',
    fr: 'Acceptez les conditions pour terminer l’inscription.',
  },
  // Admin panel unlock
  'panelUnlock.header': { sw: 'ADMIN PANEL', en: 'ADMIN PANEL', fr: 'PANNEAU ADMIN' },
  'panelUnlock.createTitle': {
    sw: 'Tengeneza Password ya Admin Panel',
    en: 'Create Admin Panel Password',
    fr: 'Créer le mot de passe du panneau Admin',
  },
  'panelUnlock.openTitle': {
    sw: 'Fungua Admin Panel',
    en: 'Open Admin Panel',
    fr: 'Ouvrir le panneau Admin',
  },
  'panelUnlock.subtitle': {
    sw: 'Umeingia kama mtumiaji wa kawaida. Weka password tofauti ya Admin Panel ili kuanza majukumu ya Admin. Role yako: {{role}}.',
    en: 'You are signed in as a normal user. Enter a separate Admin Panel password to switch to Admin responsibilities. Your role: {{role}}.',
    fr: 'Vous êtes connecté comme utilisateur ordinaire. Saisissez le mot de passe distinct du panneau Admin pour passer aux responsabilités d’Admin. Votre rôle : {{role}}.',
  },
  'panelUnlock.notSet': {
    sw: 'Password yako ya Admin Panel haijawekwa. Wasiliana na Super Admin.',
    en: 'Your Admin Panel password has not been set. Contact a Super Admin.',
    fr: 'Votre mot de passe du panneau Admin n’a pas été défini. Contactez un Super Admin.',
  },
  'panelUnlock.repeat': { sw: 'Rudia password', en: 'Repeat password', fr: 'Répétez le mot de passe' },
  'panelUnlock.enter': {
    sw: 'INGIA ADMIN PANEL',
    en: 'ENTER ADMIN PANEL',
    fr: 'OUVRIR LE PANNEAU ADMIN',
  },
  'panelUnlock.opening': { sw: 'INAFUNGUA...', en: 'OPENING...', fr: 'OUVERTURE...' },
  'panelUnlock.createAndOpen': { sw: 'TENGENEZA NA UFUNGUE', en: 'CREATE AND OPEN', fr: 'CRÉER ET OUVRIR' },
  'panelUnlock.note': {
    sw: 'Ukiwa Admin, mfumo utabaki kwenye Admin Mode. Session ikihitaji uthibitisho mpya, utarudi hapa; haitakubadilisha kuwa mtumiaji wa kawaida mpaka uchague mwenyewe.',
    en: 'When you are an Admin, the system will remain in Admin Mode. If the session requires fresh verification, you will return here—it will not switch you to a normal user unless you choose to.',
    fr: 'Quand vous êtes Admin, le système reste en mode Admin. Si la session demande une nouvelle vérification, vous revenez ici ; vous ne redevenez utilisateur ordinaire que si vous le choisissez.',
  },
  'panelUnlock.password': { sw: 'Password', en: 'Password', fr: 'Mot de passe' },
  'panelUnlock.tooShort': {
    sw: `Weka password yenye angalau herufi ${SHORTEST_PANEL_PASSWORD}.`,
    en: `Enter a password with at least ${SHORTEST_PANEL_PASSWORD} characters.`,
    fr: `Saisissez un mot de passe d’au moins ${SHORTEST_PANEL_PASSWORD} caractères.`,
  },
  'panelUnlock.passwordsDiffer': {
    sw: 'Password na uthibitisho wake hazifanani.',
    en: 'Password and confirmation do not match.',
    fr: 'Le mot de passe et sa confirmation ne correspondent pas.',
  },
  'panelUnlock.statusMissing': {
    sw: 'Hali ya Admin Panel haijapatikana.',
    en: 'Admin Panel status was not found.',
    fr: 'L’état du panneau Admin est introuvable.',
  },
  'panelUnlock.notOpened': {
    sw: 'Admin Panel haijafunguka',
    en: 'Admin Panel did not open',
    fr: 'Le panneau Admin ne s’est pas ouvert',
  },
  'panelUnlock.wrongPassword': {
    sw: 'Password si sahihi.',
    en: 'Password is incorrect.',
    fr: 'Le mot de passe est incorrect.',
  },
  'panelUnlock.checkClock': {
    sw: 'Saa ya simu yako haiko sawa. Weka tarehe na saa sahihi, kisha jaribu tena.',
    en: 'The clock of your phone is wrong. Set the right date and time, then try again.',
    fr: 'L’horloge de votre téléphone n’est pas à l’heure. Réglez la date et l’heure, puis réessayez.',
  },
} satisfies CopyTexts;
