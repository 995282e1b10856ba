import type { CopyTexts } from '../copyCatalogue';

/** Screen texts that stand until the operators’ own have been read. */
export const copy = {
  'tpl.42e13124d2': { sw: '{{v0}} imekamilika.', en: '{{v0}} is complete.', fr: '{{v0}} est terminé.' },
  'lit.a33325926f': { sw: 'Kamwe Usikubali', en: 'Never Allow Yourself', fr: 'Ne vous laissez jamais' },
  'lit.f692ec8a24': { sw: 'Kutapeliwa Kizembe', en: 'To Be Scammed', fr: 'Arnaquer' },
  'lit.466ca9d0ad': {
    sw: 'Tutatesoka wako hadi utakapothibitisha kuwa umepokea huduma au bidhaa uliyoagiza.',
    en: 'We protect your transaction until you confirm that you received the service or product you ordered.',
    fr: 'Nous protégeons votre transaction jusqu’à ce que vous confirmiez avoir reçu le service ou le produit commandé.',
  },
  'lit.7d5e1c3a3d': { sw: 'TESOKA', en: 'PROTECT TRANSACTION', fr: 'PROTÉGER LA TRANSACTION' },
  'lit.b33877d2ea': { sw: 'Vumaro', en: 'Vumaro', fr: 'Vumaro' },
  'lit.1724b9246b': {
    sw: 'Usalama wa pesa zako ni kipaumbele chetu.',
    en: 'The safety of your money is our priority.',
    fr: 'La sécurité de votre argent est notre priorité.',
  },
  'lit.634c92254e': {
    sw: 'Tutazilinda kwa nguvu zetu zote.',
    en: 'We will protect it with everything we have.',
    fr: 'Nous le protégerons de toutes nos forces.',
  },
  'lit.2887427ad8': { sw: 'Endelea', en: 'Continue', fr: 'Continuer' },
  'lit.adb2ecaf00': { sw: 'Angalia Simu Yako', en: 'Check Your Phone', fr: 'Regardez votre téléphone' },
  'lit.2c8314231f': {
    sw: 'Weka PIN yako kukamilisha malipo.',
    en: 'Enter your PIN to complete payment.',
    fr: 'Saisissez votre code PIN pour terminer le paiement.',
  },
  'lit.6950136426': { sw: 'Malipo Yamelindwa', en: 'Payment Protected', fr: 'Paiement protégé' },
  'lit.a4171ecce3': {
    sw: 'Muamala wako upo sehemu salama kwa sasa. Ahsante kwa kuchagua huduma yetu.',
    en: 'Your transaction is currently protected. Thank you for choosing our service.',
    fr: 'Votre transaction est désormais protégée. Merci d’avoir choisi notre service.',
  },
  'lit.d48084c120': { sw: 'Malipo Hayajakamilika', en: 'Payment Not Completed', fr: 'Paiement non terminé' },
  'lit.d6628ae223': {
    sw: 'Jaribu tena au tumia njia nyingine ya malipo.',
    en: 'Try again or use another payment method.',
    fr: 'Réessayez ou utilisez un autre moyen de paiement.',
  },
  'lit.65ad97afb4': { sw: 'Dispute Imefunguliwa', en: 'Dispute Opened', fr: 'Litige ouvert' },
  'lit.4096a37a0f': {
    sw: 'Mteja, Muuzaji na Admin wamejulishwa.',
    en: 'The customer, seller and Admin have been notified.',
    fr: 'Le client, le vendeur et l’administrateur ont été informés.',
  },
  'lit.546f8cad5d': { sw: 'Dispute Imefungwa', en: 'Dispute Closed', fr: 'Litige clos' },
  'lit.288b22414a': {
    sw: 'Uamuzi wa mwisho umetolewa. Historia na ushahidi bado vinaonekana.',
    en: 'A final decision has been issued. The history and evidence remain available.',
    fr: 'Une décision finale a été rendue. L’historique et les preuves restent consultables.',
  },
  'lit.0c0f8e974d': {
    sw: 'Elezea tatizo lako kwa kifupi.',
    en: 'Briefly describe your issue.',
    fr: 'Décrivez brièvement votre problème.',
  },
  'lit.6699f48f4e': { sw: 'Linda Malipo Yako', en: 'Protect Your Payment', fr: 'Protégez votre paiement' },
  'lit.70c392d0d7': {
    sw: 'Usitume pesa bila ulinzi wa muamala.',
    en: 'Do not send money without transaction protection.',
    fr: 'N’envoyez pas d’argent sans protection de la transaction.',
  },
  'lit.1d39ab4cde': {
    sw: 'Mteja na muuzaji wanaona hatua zote za muamala.',
    en: 'The customer and seller can see every transaction step.',
    fr: 'Le client et le vendeur voient toutes les étapes de la transaction.',
  },
  'lit.6cb82d989e': { sw: 'Fuatilia Delivery', en: 'Track Delivery', fr: 'Suivez la livraison' },
  'lit.7359b231b7': { sw: 'Tatua Migogoro', en: 'Resolve Disputes', fr: 'Résolvez les litiges' },
  'lit.ace1bc2c38': {
    sw: 'Wasilisha ushahidi na upate uamuzi wa admin.',
    en: 'Submit evidence and receive an admin decision.',
    fr: 'Fournissez des preuves et recevez la décision de l’administrateur.',
  },
  'lit.d2412fb49e': { sw: 'Mpya', en: 'New', fr: 'Nouveau' },
  'lit.855295b9c2': { sw: 'TESOKA', en: 'PROTECT TRANSACTION', fr: 'PROTÉGER LA TRANSACTION' },
  'lit.532c85d79a': { sw: 'Matengenezo ya Mfumo', en: 'System Maintenance', fr: 'Maintenance du système' },
  'lit.873c94cce0': {
    sw: 'Baadhi ya huduma zinaweza kuchelewa kwa muda.',
    en: 'Some services may be temporarily delayed.',
    fr: 'Certains services peuvent être temporairement retardés.',
  },
  'lit.e2ce178b1b': { sw: 'MADUKA YETU', en: 'OUR SHOPS', fr: 'NOS BOUTIQUES' },
  'lit.3139001db1': { sw: 'Maduka ya Vumaro', en: 'Vumaro Shops', fr: 'Boutiques Vumaro' },
  'lit.a369e3b9cb': {
    sw: 'Unatesoka wa aina gani?',
    en: 'What type of transaction are you protecting?',
    fr: 'Quel type de transaction protégez-vous ?',
  },
  'lit.f56f7fedd5': {
    sw: 'Chagua aina sahihi ili masharti, uthibitisho na hatua za muamala zilingane.',
    en: 'Choose the correct type so the terms, evidence and transaction steps match.',
    fr: 'Choisissez le bon type pour que les conditions, les preuves et les étapes de la transaction correspondent.',
  },
  'lit.5084c8c2de': { sw: 'BIDHAA', en: 'PRODUCTS', fr: 'PRODUITS' },
  'lit.6e7306214e': {
    sw: 'Linda ununuzi wa bidhaa na delivery yake.',
    en: 'Protect a product purchase and its delivery.',
    fr: 'Protégez l’achat d’un produit et sa livraison.',
  },
  'lit.8c5ba26b62': { sw: 'HUDUMA', en: 'SERVICES', fr: 'SERVICES' },
  'lit.3fe78f8d90': {
    sw: 'Linda kazi au huduma hadi ukague matokeo.',
    en: 'Protect work or a service until you review the result.',
    fr: 'Protégez un travail ou un service jusqu’à ce que vous ayez vérifié le résultat.',
  },
  'lit.6a618fd801': {
    sw: 'MTOA HUDUMA AMEMALIZA KAZI',
    en: 'THE PROVIDER HAS COMPLETED THE WORK',
    fr: 'LE PRESTATAIRE A TERMINÉ LE TRAVAIL',
  },
  'lit.219615b815': {
    sw: 'Kagua maelezo na picha. Payout haijatolewa hadi uchague kukubali.',
    en: 'Review the description and images. The payout remains held until you accept.',
    fr: 'Examinez la description et les images. Le versement reste bloqué jusqu’à votre acceptation.',
  },
  'lit.b130113858': {
    sw: 'NIMEKAGUA NA KUKUBALI KAZI',
    en: 'I REVIEWED AND ACCEPT THE WORK',
    fr: 'J’AI VÉRIFIÉ ET J’ACCEPTE LE TRAVAIL',
  },
  'lit.0c83283db9': {
    sw: 'SIJARIDHIKA — FUNGUA MALALAMIKO',
    en: 'NOT SATISFIED — OPEN A DISPUTE',
    fr: 'PAS SATISFAIT — OUVRIR UN LITIGE',
  },
} satisfies CopyTexts;
