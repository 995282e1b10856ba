/*
 * Answers help-centre messages from a fixed set of language patterns, and hands the talk to
 * support staff when a message calls for a person. Both message routes take the same path: look
 * for a known answer, then for a handoff already begun in this conversation. With neither a
 * handoff nor a wish for a person, the reply ends there. Otherwise the signed-in route opens or
 * extends a support case, while the public route stores a handoff and returns its id as a token.
 * That case or handoff is what lasts between messages; the topic is chosen from the current
 * message alone.
 */
import { randomUUID } from 'node:crypto';
import { transactionNumberIn } from '@/rules/transactions';
import { optionalText, text, type Body } from '../core/body';
import type { Area, Service } from '../core/service';
import { sayIn, sayTo, type Words } from '../core/words';
import { currentWords } from '../shared/publishedTexts';
import {
  caseMessagesOf,
  casesOf,
  openCase,
  publicHandoffsOf,
  writeInCase,
  type AssistantHandoff,
} from '../shared/supportRecords';

/** The assistant of the help centre: it knows a few answers, and when to call a person. */
export const aiSupport: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/ai-support/status', { access: 'public' }, () => ({ available: true }));

    rest('POST', '/ai-support/message', { access: 'user' }, ({ account, body }) => {
      const message = text(body, 'message', 1500);
      const aiConversationId = text(body, 'conversationId', 120);
      // Undefined has two meanings here: no topic fits, or a person is wanted. The check of
      // wantsPerson below tells them apart.
      const answer = answerTo(service, message);
      // A case belongs to the talk only if account and conversation id both match. Closed ones are
      // left out, so a talk that goes on after closing starts afresh.
      const held = casesOf(service).find(
        (one) =>
          one.userId === account.id && one.aiConversationId === aiConversationId && one.status !== 'closed',
      );
      // Once a case is held, every later message goes on to it, even one that asks for nobody;
      // otherwise details such as a name or number sent afterwards would be lost to support.
      if (!held && !wantsPerson(message)) return { reply: sayTo(account, answer ?? anythingElse(service)) };
      const handoff = handoffOf(body, message);
      // Compared with endsWith, because the first message of a case is the whole issue with
      // earlier turns in front: “Habari\nAgent amechukua mzigo wangu” already ends with the second
      // line, so sending that line again writes nothing.
      if (held && !lastWordsIn(service, held.id).endsWith(message)) {
        writeInCase(service, held, account, 'user', { message, type: 'text' });
      }
      // A new case gets the joined issue as its opening message, which is why the current message
      // is written separately only into a case that was already held.
      const { id: caseId } =
        held ??
        openCase(
          service,
          account,
          { category: 'General Support', aiAssistedEscalation: true, aiHandoff: handoff, aiConversationId },
          handoff.customerIssue,
        );
      return {
        reply: sayTo(account, answer ?? CASE_OPENED),
        actions: [{ type: 'human_escalation', caseId, summary: handoff.customerIssue }],
      };
    });

    rest('POST', '/ai-support/public/message', { access: 'public' }, ({ body, headers }) => {
      const message = text(body, 'message', 1500);
      const conversationId = text(body, 'conversationId', 120);
      // There is no account to take a language from, so the request header decides.
      const language = headers['accept-language'];
      const answer = answerTo(service, message);
      // Without an account the conversation id is the sole key to an earlier handoff.
      const held = publicHandoffsOf(service).find((one) => one.conversationId === conversationId);
      if (!held && !wantsPerson(message)) return { reply: sayIn(language, answer ?? anythingElse(service)) };
      // Putting the record back under the held id keeps the token the same for the whole talk, so
      // a token the client got with an earlier reply still leads to the later messages. Only a
      // talk without a handoff gets a new id.
      const { id: publicIntentToken, handoff } = publicHandoffsOf(service).put({
        id: held?.id ?? randomUUID(),
        conversationId,
        handoff: held ? withMessage(held.handoff, message) : handoffOf(body, message),
      });
      // The summary grows with each message, while the reason remains the message that started the
      // handoff, since withMessage replaces customerIssue alone.
      const { customerIssue: summary, escalationReason: reason } = handoff;
      return {
        reply: sayIn(language, answer ?? WRITE_TO_SUPPORT),
        actions: [{ type: 'human_escalation', summary, reason, publicIntentToken }],
      };
    });
  },
};

/** What a person of the support team should know of the talk so far. */
function handoffOf({ history }: Body, message: string): AssistantHandoff {
  // The history is whatever the client sent: anything but an array counts as no turns, and a null
  // turn becomes an empty object, so that reading `role` cannot throw.
  const turns = (Array.isArray(history) ? (history as unknown[]) : []).map((turn) => (turn ?? {}) as Body);
  const asked = turns.filter(({ role }) => role === 'user').map((turn) => optionalText(turn, 'text'));
  // Earlier copies of the message are dropped and it is put last, so the issue ends with it; the
  // checks for repeats rely on that. Turns that are not the user's count as the assistant's: with
  // user, assistant, user in the history, 3 - 2 gives 1.
  return {
    // Whoever got no answer has asked the same before.
    customerIssue: [...asked.filter((words) => words !== message), message].join('\n'),
    escalationReason: message,
    authoritativeStatusesChecked: [],
    assistantTurnsBeforeEscalation: turns.length - asked.length,
    toolCallsBeforeEscalation: 0,
    verifiedLookupCount: 0,
  };
}

/**
 * Adds a line unless the issue already ends with the message, so a message that is sent again
 * leaves the handoff unchanged.
 */
const withMessage = (handoff: AssistantHandoff, message: string): AssistantHandoff =>
  handoff.customerIssue.endsWith(message)
    ? handoff
    : { ...handoff, customerIssue: `${handoff.customerIssue}\n${message}` };

/** What the person wrote last in a case. */
const lastWordsIn = (service: Service, id: string): string =>
  caseMessagesOf(service)
    .filter(({ caseId, senderRole }) => caseId === id && senderRole === 'user')
    .at(-1)?.message ?? '';

/** Words by which a message is understood, a line a language or a meaning; the message is in small letters. */
type Topic = RegExp[];

/**
 * Patterns are written in small letters with straight apostrophes, because the message is brought
 * to that form first: “L’app” is tested as “l'app”. They must go without the g flag, with which
 * test() remembers its last position and could miss a match in the next message.
 */
const isAbout = (topic: Topic, message: string) =>
  topic.some((words) => words.test(message.toLowerCase().replaceAll('’', "'")));

/**
 * Outranks every other topic, PERSON included: “The agent wants me to pay outside the app” gets
 * the warning and no ticket, although it names an agent. In the second pattern (?!pig) is tested
 * at each character between the word for paying and the place, so a verb of phoning in between
 * breaks the match.
 */
const PAID_OUTSIDE: Topic = [
  /moja kwa moja|nje ya (vumaro|app)|\bnim(lipe|tumie (pesa|hela|nauli))\b|(pesa|hela|lip).* namba yake\b|lip.*\b(cash|taslimu)\b/,
  // Not "nimelipa, nampigia kwenye simu yake".
  /(pesa|hela|lip)((?!pig).)* (kwa|kwenye|katika) (namba ya )?(\S+ )?(simu|namba|akaunti|benki|\S*pesa|money) (yake|ya muuzaji)\b/,
  /\bdirectly\b|outside (of )?(vumaro|the app)|(money|pay).* (his|her|their) (own )?number|\bpay.*\bcash\b/,
  /(money|pay).* (in)?to (his|her|their|the seller's) (\w+ )?(phone|number|account|bank|\S*pesa|money)/,
  /\bdirectement\b|hors (de )?(vumaro|l'app)|(argent|payer).* son (propre )?numéro|payer.*espèces/,
  /(argent|pa[iy]).* (sur|à) ((son|sa) (\S+ )?(numéro|compte|téléphone|banque|\S*pesa|money)|le (numéro|compte) du vendeur)/,
];

/**
 * A match here withholds every other answer except the warning of PAID_OUTSIDE, so a word added to
 * this list takes messages away from all topics below. Stems such as “tapeli” stand without \b in
 * front, because Swahili puts prefixes before them, as in “nimetapeliwa”.
 */
const PERSON: Topic = [
  /\b(support|agent|person|human|mtu|binadamu|wakala|personne|humain|conseiller)\b/,
  /huduma kwa wateja|customer (care|service)|\bsome(one|body)\b|service client/,
  // Confirmed by mistake: the money may already be on its way.
  /kimakosa|bahati mbaya|by (mistake|accident)|par erreur/,
  // Paid twice, or to a wrong number.
  /\bmara (mbili|2)\b|kosea namba|namba (isiyo|siyo|sio|si) /,
  /\btwice\b|wrong number|deux fois|mauvais numéro/,
  // Cheated.
  /tapeli|danganyw|\bm?wizi\b|ibiwa\b/,
  /\b(cheat|scam|fraud|stole)|arnaqu|escro/,
];

/**
 * Must be tried before NOT_PAID_YET: “Pesa yangu itarudi lini?” also fits the pattern there of
 * “pesa” followed by “lini”, and would tell a buyer about payouts instead of refunds.
 */
const MONEY_BACK: Topic = [/rudishi|rejeshe|itarudi/, /refund|money\b.*\bback\b|rembours|argent.* revien/];

/**
 * For sellers who wait for their payout. It comes before DEAL_IN_TROUBLE and the general words for
 * payment, which are looser: “Mnunuzi hajathibitisha, nitalipwa lini?” is caught here by
 * “nitalipwa”.
 */
const NOT_PAID_YET: Topic = [
  /\b(ku|nita|tuta|sija|hatuja)lipwa\b|\b(pesa|hela|malipo)\b.*(\blini\b|\bwapi\b|chelew)/,
  /\blini\b.*\b(pesa|hela|malipo)\b|\bsija(pata|pokea) (pesa|hela|malipo)\b/,
  /\b(pesa|hela)\b.*ja(fika|ingia)\b|\b(mnunuzi|mteja)\b.*\bha\w*thibitish[ai]\b/,
  /\b(mnunuzi|mteja)\b.*kata\w* kuthibitisha|badili\w* namba ya malipo/,
  /payout|\b(be|been|get|am i) paid\b|(when|where|not|n't|never) .*\bmy money\b/,
  /\bbuyer\b.*(not|n't|never|refuses to) .*confirm/,
  /versement|(serai-je|été) payé|(quand|où) .*mon argent|acheteur .*pas .*confirm/,
];

/**
 * The lookahead for “pin” leaves such messages to a later topic: “Sijapata PIN yangu” fits si + ja
 * + pata, but “pin” follows, so this pattern fails and the answer about the START PIN is given.
 */
const DEAL_IN_TROUBLE: Topic = [
  /\b(ha|si)\w{0,3}ja\w{0,3}(tum|fik|let|pata|pokea)(?!.*\bpin\b)|chelew|\bmzigo\b/,
  /\bmuuzaji\b.*\bha(pokei|\w*jibu)|\bseller\b.*(not|n't|never) .*(answer|repl|respond)/,
  /bovu\b|haribik|vunjik|pasuk|haifanyi kazi|\bfeki\b|tofauti|kitu kingine|sijaridhi/,
  /ghairi|sitisha|\bkufuta (muamala|oda|order)|lalami/,
  /(not|n't|never) .*(sen[dt]|ship|arriv|deliver|receiv|c[ao]me)(?!.*\bpin\b)|\blate\b|parcel/,
  /broken|damaged|\bfake\b|not work|wrong (item|product|size)|sent .*different|cancel|dispute|complain/,
  /pas .*(envoyé|arrivé|livré|reçu)(?!.*\bpin\b)|cassé|abîmé|annul|litige|réclamation|colis/,
];

/** Something may have happened to their money, so a person must look at it: how buying works is no answer to that. */
const MONEY_TROUBLE: Topic = [
  // Not "pesa yangu ni salama?".
  /\b(pesa|hela|money|argent)\b(?!( [yz]angu)? (\w+ salama|\w+lindwa|safe|protected|est-il))|\b(lakini|ila|but|mais)\b/,
  // The past of any verb, such as "mmekata", "nilituma" or "kanizingua".
  /\b(ni|a|i|li|ya|zi|wa|m|ha\w{1,3}|si)((me|ja)\w{3}|li\w{4})|\bkani\w+/,
  /\b(did|was|ran|gone|\w{3,}ed(?<!protected))\b|disparu|perdu/,
];

/** Questions of how it is done: whoever just says "nauza" may have more to tell. */
const SELLING: Topic = [
  /\b(jinsi|namna|n\w*(fanye|weza|taka)\w*)\b.* kuuza\b|uza(je| vipi)\b|(fungu|sajili)\w* duka/,
  /\b(how|can i|want to)\b.* sell(ing)?\b|\bopen (a|my) shop\b/,
  /\b(comment|puis-je|veux) vendre\b|\bouvrir (une|ma) boutique\b/,
];

/**
 * The accented words at the end go without \b: in JavaScript é is no word character, so there is
 * no boundary between “protégé” and a following space, and \b would make the match fail.
 */
const BUYING: Topic = [
  /\b(jinsi|namna|n\w*(fanye|weza|taka)\w*)\b.* kununua\b|nunu[ae](je| vipi| wapi)\b/,
  /\b(ada|makato|gharama)\b.*\b(gani|ngapi|nani|zipi)\b|\b(ni|z?i[kp]o) salama\b|lindwa(je| vipi)?\b/,
  /\b(how|can i|want to|where)\b.* buy(ing)?\b|\b(how much|what)\b.*\b(fees?|cost|charge)\b|\b(is|how) .*(safe|protected)\b/,
  /\b(comment|puis-je|veux) acheter\b|\b(quels|combien)\b.*\bfrais\b|protégé|sécurité/,
];

/**
 * A named deal is enough, even when a topic fits: “Nataka kurudishiwa pesa” alone gets the answer
 * about refunds, but with a transaction number in it the message goes to a person. Talk of paying
 * outside the app wins over both.
 */
const wantsPerson = (message: string) =>
  (isAbout(PERSON, message) || namesDeal(message)) && !isAbout(PAID_OUTSIDE, message);

/** The answers hold for goods, and a deal that somebody names may be about work. */
const namesDeal = (message: string) => message.split(/\W+/).some((word) => transactionNumberIn(word));

/** What the assistant knows about it; nothing where a person is wanted. */
const answerTo = (service: Service, message: string): Words | undefined =>
  wantsPerson(message) ? undefined : answersOf(service).find(([topic]) => isAbout(topic, message))?.[1];

/**
 * Pairs each topic with its answer; answerTo takes the first pair whose topic fits, so the order
 * is part of the meaning. Built anew on each call, with the labels of buttons and pages looked up
 * among the published texts, so that a quoted name follows its current wording.
 */
function answersOf(service: Service): [Topic, Words | undefined][] {
  const person = currentWords(service, 'ai.support.humanAgent');
  const refund = currentWords(service, 'refund.request.title');
  const payment = currentWords(service, 'uiCopy.requestPaymentK784113');
  const activity = currentWords(service, 'dashboard.nav.activity');
  const myCourses = currentWords(service, 'courses.market.myCourses');
  const myInformation = currentWords(service, 'uiCopy.taarifaZanguK8c8c0b');
  const newPin = currentWords(service, 'uiCopy.badilishaPinYaVumaroK3b2bf7');
  const ownShop = currentWords(service, 'uiCopy.funguaDukaLanguK27dc94');
  // Shared by three topics: money back, a deal in trouble, and a mere mention of an order or
  // transaction.
  const deals = {
    sw: `Fungua “${activity.sw}” kuona hali ya kila muamala na hatua inayofuata. Kama bidhaa haijafika au si sahihi, usithibitishe. Muuzaji akichelewa kutuma, muamala una kitufe “${refund.sw}”; kitufe cha kuripoti tatizo huonekana mara unapoweza kuripoti.`,
    en: `Open “${activity.en}” to see how each deal stands and what comes next. If the goods have not arrived or are wrong, do not confirm. Once the seller is late in sending, the deal has the button “${refund.en}”, and one to report a problem as soon as you can.`,
    fr: `Ouvrez « ${activity.fr} » pour voir l’état de chaque transaction et l’étape suivante. Si l’article n’est pas arrivé ou n’est pas conforme, ne confirmez pas. Si le vendeur tarde à envoyer, la transaction a le bouton « ${refund.fr} », et un autre pour signaler un problème dès que c’est possible.`,
  };
  const payouts = {
    sw: `Malipo yako hutumwa baada ya mnunuzi kuthibitisha kuwa amepokea. Muda wake ukiisha, muamala una kitufe “${payment.sw}”. Hakikisha namba yako ya malipo ni sahihi kwenye Taarifa Zangu.`,
    en: `You are paid after the buyer has confirmed the delivery. Once the buyer’s time is over, the deal has the button “${payment.en}”. Check your payout number in My Information.`,
    fr: `Vous êtes payé après la confirmation de l’acheteur. Une fois son délai passé, la transaction a le bouton « ${payment.fr} ». Vérifiez votre numéro de versement dans Mes informations.`,
  };
  // A question of how it works may tell of trouble in words that nobody foresaw.
  const inTrouble = {
    sw: `Kama kuna tatizo na pesa yako, gusa “${person.sw}”.`,
    en: `If something is wrong with your money, press “${person.en}”.`,
    fr: `S’il y a un problème avec votre argent, touchez « ${person.fr} ».`,
  };
  // Narrow topics come first and broad ones last. The pair with undefined stops the search without
  // an answer: “Pesa imepotea nilipotaka kununua” fits BUYING too, but MONEY_TROUBLE is met first,
  // so the reply is the one of anythingElse. Moved below SELLING and BUYING, that pair would let
  // people who lost money read how buying works.
  return [
    [
      PAID_OUTSIDE,
      {
        sw: `Lipa ndani ya app pekee. Pesa iliyolipwa nje ya app hailindwi na hairudishwi, na anayekuomba ulipe nje anaweza kuwa tapeli. Kama umeshalipa, gusa “${person.sw}”.`,
        en: `Pay only in the app. Money paid outside it is not protected or returned, and whoever asks you for that may be a cheat. If you have already paid, press “${person.en}”.`,
        fr: `Payez uniquement dans l’application. Personne ne protège ni ne rend ce qui est payé ailleurs, et celui qui vous le demande est peut-être un escroc. Si vous avez déjà payé, touchez « ${person.fr} ».`,
      },
    ],
    [MONEY_BACK, deals],
    [NOT_PAID_YET, payouts],
    [DEAL_IN_TROUBLE, deals],
    [
      [/\bpin\b/],
      {
        sw: `Kama umesahau PIN, tuma ujumbe kwa support kabla ya kuingia: watahakiki utambulisho wako na kukupa START PIN ya muda. Kuweka PIN mpya, fungua “${myInformation.sw}” kisha “${newPin.sw}”. Usimpe mtu yeyote PIN yako.`,
        en: `If you forgot your PIN, write to support before signing in: they check who you are and give you a temporary START PIN. To change your PIN, open “${myInformation.en}”, then “${newPin.en}”. Never give your PIN to anybody.`,
        fr: `Si vous avez oublié votre PIN, écrivez au support avant de vous connecter : il vérifiera votre identité et vous donnera un START PIN temporaire. Pour changer de PIN, ouvrez « ${myInformation.fr} », puis « ${newPin.fr} ». Ne donnez votre PIN à personne.`,
      },
    ],
    [
      [/malipo|payment|paiement/, /(pesa|hela)\b.*katwa\b|deducted|débité/],
      {
        sw: `Kama pesa zimekatwa lakini muamala haujabadilika, subiri dakika chache kisha ufungue tena. Kama bado haujabadilika, gusa “${person.sw}”.`,
        en: `If the money has left your phone but the deal has not changed, wait a few minutes and open it again. If it still has not changed, press “${person.en}”.`,
        fr: `Si l’argent a été débité mais que la transaction n’a pas changé, attendez quelques minutes puis rouvrez-la. Si rien n’a changé, touchez « ${person.fr} ».`,
      },
    ],
    [[/muamala|transaction|order|oda|commande/], deals],
    [
      [/course|kozi|digital|cours/],
      {
        sw: `Kozi ulizonunua ziko kwenye “${myCourses.sw}”, na bidhaa za kidigitali hufunguliwa kutoka kwenye muamala wake.`,
        en: `Your courses are in “${myCourses.en}”; digital products open from their deal.`,
        fr: `Vos cours se trouvent dans « ${myCourses.fr} » ; les produits numériques s’ouvrent depuis leur transaction.`,
      },
    ],
    [MONEY_TROUBLE, undefined],
    [
      SELLING,
      {
        sw: `Mnunuzi anakupata kwa namba yako ya simu na kulipa ndani ya app. Unamtumia bidhaa, na unalipwa akithibitisha kuwa amepokea; ada ya kupokea malipo inaonekana kwenye muamala. Kuuza kwenye duka lako mwenyewe, fungua “${myInformation.sw}” kisha “${ownShop.sw}”. ${inTrouble.sw}`,
        en: `A buyer finds you by your phone number and pays in the app. You send the goods, and are paid once the buyer has confirmed the delivery; the deal shows the fee for that. To sell in a shop of your own, open “${myInformation.en}”, then “${ownShop.en}”. ${inTrouble.en}`,
        fr: `L’acheteur vous trouve par votre numéro de téléphone et paie dans l’application. Vous envoyez l’article, et vous êtes payé dès que l’acheteur a confirmé la réception ; la transaction indique les frais. Pour vendre dans votre propre boutique, ouvrez « ${myInformation.fr} », puis « ${ownShop.fr} ». ${inTrouble.fr}`,
      },
    ],
    [
      BUYING,
      {
        sw: `Chagua bidhaa madukani, au mtafute muuzaji kwa namba yake ya simu, kisha ulipe ndani ya app. Unaona ada kabla ya kulipa, na pesa yako inatunzwa hadi uthibitishe kuwa umepokea. Kinacholindwa ni kile tu kilicholipwa ndani ya app. ${inTrouble.sw}`,
        en: `Choose goods in the shops, or find the seller by their phone number, and pay in the app. You see the fee before you pay, and your money is kept until you confirm that you have received the goods. Only what is paid in the app is protected. ${inTrouble.en}`,
        fr: `Choisissez un article dans les boutiques, ou trouvez le vendeur par son numéro de téléphone, puis payez dans l’application. Vous voyez les frais avant de payer, et votre argent est gardé jusqu’à ce que vous confirmiez la réception. Seul ce qui est payé dans l’application est protégé. ${inTrouble.fr}`,
      },
    ],
  ];
}

/** Nobody is left without an answer: the button for a person stands below the talk. */
function anythingElse(service: Service): Words {
  // Uses the same label as the answers above, so every reply names the button for a person alike.
  const person = currentWords(service, 'ai.support.humanAgent');
  return {
    sw: `Samahani, sijui jibu la hilo. Gusa “${person.sw}” hapa chini, au niulize kuhusu muamala, malipo, PIN au kozi.`,
    en: `Sorry, I do not know that. Press “${person.en}” below, or ask me about a deal, a payment, your PIN or a course.`,
    fr: `Désolé, je ne sais pas. Touchez « ${person.fr} » ci-dessous, ou demandez-moi une transaction, un paiement, votre PIN ou un cours.`,
  };
}

/**
 * The reply of the signed-in route when a case is held or just opened and no topic has an answer
 * of its own.
 */
const CASE_OPENED = {
  sw: 'Nimefungua ticket kwa ajili yako. Support itaendelea nawe hapo, na haihitaji uandike tena.',
  en: 'I have opened a ticket for you. Support takes over there, and you need not write it again.',
  fr: 'J’ai ouvert un ticket pour vous. Le support prend le relais, sans que vous ayez à tout réécrire.',
};
/**
 * Its counterpart for visitors who are signed out. No ticket exists yet at this point: the handoff
 * waits under its token until the visitor sends the support form with a phone number.
 */
const WRITE_TO_SUPPORT = {
  sw: 'Support inaweza kukusaidia. Gusa kitufe hapa chini, weka namba yako, na nitapeleka maelezo yako.',
  en: 'Support can help you. Press the button below, enter your number, and I pass on what you told me.',
  fr: 'Le support peut vous aider. Appuyez sur le bouton ci-dessous, indiquez votre numéro, et je transmettrai vos explications.',
};
