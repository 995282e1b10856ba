import { randomUUID } from 'node:crypto';
import type { AiHandoff } from '@/api/support';
import { optionalText, text, type Body } from '../core/body';
import type { Area } from '../core/service';
import { sayIn, sayTo, type Words } from '../core/words';
import { casesOf, publicHandoffsOf, openCase } from '../shared/supportRecords';

/** The assistant of the help centre: it knows a few answers, and when to call a person. */
export const aiSupport: Area = {
  install(service) {
    const { rest } = service;

    rest('GET', '/ai-support/status', { access: 'public' }, () => ({ available: true }));

    rest('POST', '/ai-support/message', { access: 'user' }, ({ account, body }) => {
      const message = text(body, 'message', 1500);
      if (!WANTS_PERSON.test(message)) return { reply: sayTo(account, answerTo(message)) };
      const aiConversationId = text(body, 'conversationId', 120);
      const handoff = handoffOf(body, message);
      const opened =
        // Whoever did not hear the answer asks once more.
        casesOf(service).find(
          (one) => one.userId === account.id && one.aiConversationId === aiConversationId,
        ) ??
        openCase(
          service,
          account,
          { category: 'General Support', aiAssistedEscalation: true, aiHandoff: handoff, aiConversationId },
          handoff.customerIssue,
        );
      return {
        reply: sayTo(account, CASE_OPENED),
        actions: [{ type: 'human_escalation', caseId: opened.id, summary: handoff.customerIssue }],
      };
    });

    rest('POST', '/ai-support/public/message', { access: 'public' }, ({ body, headers }) => {
      const message = text(body, 'message', 1500);
      const language = headers['accept-language'];
      if (!WANTS_PERSON.test(message)) return { reply: sayIn(language, answerTo(message)) };
      const handoff = handoffOf(body, message);
      const publicIntentToken = randomUUID();
      publicHandoffsOf(service).put({ id: publicIntentToken, handoff });
      const { customerIssue: summary, escalationReason: reason } = handoff;
      return {
        reply: sayIn(language, WRITE_TO_SUPPORT),
        actions: [{ type: 'human_escalation', summary, reason, publicIntentToken }],
      };
    });
  },
};

const WANTS_PERSON = /\b(support|agent|person|human|mtu|binadamu|wakala|personne|humain|conseiller)\b/i;

/** What a person of the support team should know of the talk so far. */
function handoffOf({ history }: Body, message: string): AiHandoff & { customerIssue: string } {
  const turns = (Array.isArray(history) ? (history as unknown[]) : []).map((turn) => (turn ?? {}) as Body);
  const asked = turns.filter(({ role }) => role === 'user').map((turn) => optionalText(turn, 'text'));
  return {
    customerIssue: asked.filter((words) => !WANTS_PERSON.test(words)).join('\n') || message,
    escalationReason: message,
    authoritativeStatusesChecked: [],
    assistantTurnsBeforeEscalation: turns.length - asked.length,
    toolCallsBeforeEscalation: 0,
    verifiedLookupCount: 0,
  };
}

const answerTo = (message: string): Words =>
  ANSWERS.find(([topic]) => topic.test(message))?.[1] ?? ANYTHING_ELSE;

const ANSWERS: [topic: RegExp, answer: Words][] = [
  [
    /\bpin\b/i,
    {
      sw: 'Kama umesahau PIN, tuma ujumbe kwa support kabla ya kuingia: watahakiki utambulisho wako na kukupa START PIN ya muda. Usimpe mtu yeyote PIN yako.',
      en: 'If you forgot your PIN, write to support before signing in: they check who you are and give you a temporary START PIN. Never give your PIN to anybody.',
      fr: 'Si vous avez oublié votre PIN, écrivez au support avant de vous connecter : il vérifiera votre identité et vous donnera un START PIN temporaire. Ne donnez votre PIN à personne.',
    },
  ],
  [
    /payout|kulipwa|versement/i,
    {
      sw: 'Malipo yako hutumwa baada ya mnunuzi kuthibitisha kuwa amepokea. Hakikisha namba yako ya malipo ni sahihi kwenye Taarifa Zangu.',
      en: 'You are paid after the buyer has confirmed the delivery. Check your payout number in My Information.',
      fr: 'Vous êtes payé après la confirmation de l’acheteur. Vérifiez votre numéro de versement dans Mes informations.',
    },
  ],
  [
    /malipo|payment|paiement/i,
    {
      sw: 'Kama pesa zimekatwa lakini muamala haujabadilika, subiri dakika chache kisha fungua muamala tena. Pesa zako hubaki salama hadi uthibitishe.',
      en: 'If the money has left your phone but the deal has not changed, wait a few minutes and open it again. Your money stays safe until you confirm.',
      fr: 'Si l’argent a été débité mais que la transaction n’a pas changé, attendez quelques minutes puis rouvrez-la. Votre argent reste protégé jusqu’à votre confirmation.',
    },
  ],
  [
    /muamala|transaction|order|oda|commande/i,
    {
      sw: 'Fungua Shughuli kuona hali ya kila muamala na hatua inayofuata. Kama bidhaa haijafika au si sahihi, usithibitishe.',
      en: 'Open Activity to see how each deal stands and what comes next. If the goods have not arrived or are wrong, do not confirm.',
      fr: 'Ouvrez Activité pour voir l’état de chaque transaction et l’étape suivante. Si l’article n’est pas arrivé ou n’est pas conforme, ne confirmez pas.',
    },
  ],
  [
    /course|kozi|digital|cours/i,
    {
      sw: 'Kozi ulizonunua ziko kwenye Kozi Zangu, na bidhaa za kidigitali hufunguliwa kutoka kwenye muamala wake.',
      en: 'Your courses are in My Courses; digital products open from their deal.',
      fr: 'Vos cours se trouvent dans Mes cours ; les produits numériques s’ouvrent depuis leur transaction.',
    },
  ],
];

const ANYTHING_ELSE = {
  sw: 'Samahani, sijui jibu la hilo. Niulize kuhusu muamala, malipo, PIN au kozi, au sema unataka kuongea na support.',
  en: 'Sorry, I do not know that. Ask me about a deal, a payment, your PIN or a course, or say that you want to talk to support.',
  fr: 'Désolé, je ne sais pas. Demandez-moi une transaction, un paiement, votre PIN ou un cours, ou dites que vous voulez parler au support.',
};
const CASE_OPENED = {
  sw: 'Nimefungua ticket kwa ajili yako. Support itaendelea nawe hapo, na haihitaji uandike tena.',
  en: 'I have opened a ticket for you. Support takes over there, and you need not write it again.',
  fr: 'J’ai ouvert un ticket pour vous. Le support prend le relais, sans que vous ayez à tout réécrire.',
};
const WRITE_TO_SUPPORT = {
  sw: 'Support inaweza kukusaidia. Gusa kitufe hapa chini, weka namba yako, na nitapeleka maelezo yako.',
  en: 'Support can help you. Press the button below, enter your number, and I pass on what you told me.',
  fr: 'Le support peut vous aider. Appuyez sur le bouton ci-dessous, indiquez votre numéro, et je transmettrai vos explications.',
};
