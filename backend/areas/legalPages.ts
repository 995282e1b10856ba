/*
 * Builds two fixed pages in Swahili and English and serves them as HTML to a browser. Each entry
 * of the table becomes a route, and draw fills one shared frame with its title and paragraphs.
 * They are registered on web, not through rest, so they carry none of the access settings that the
 * calls of the service have.
 */
import type { Area } from '../core/service';

type Page = { title: string; paragraphs: string[] };

/**
 * The key is the path behind /api, so /privacy-policy is answered at /api/privacy-policy. Another
 * entry is enough for another page.
 */
const PAGES: Record<string, Page> = {
  '/privacy-policy': {
    title: 'Sera ya Faragha · Privacy Policy',
    paragraphs: [
      'Vumaro hutumia namba yako ya simu, majina na namba ya kitambulisho kukutambua na kulinda miamala yako. ' +
        'Hatuuzi taarifa zako.',
      'Vumaro uses your phone number, names and identity number to know you and to protect your deals. ' +
        'We do not sell your information.',
      'Pia tunatunza miamala na malipo yako, akaunti unayolipwa, ujumbe, picha na sauti unazotuma, bidhaa ' +
        'ulizoangalia, na kumbukumbu za afya ukizijaza. Hizo za afya unaweza kuzifuta wakati wowote.',
      'We also keep your deals and payments, the account you are paid to, the messages, pictures and voice notes ' +
        'that you send, the goods you looked at, and health records if you fill them in. You can delete those at any time.',
      'Taarifa za miamala, malipo na migogoro hutunzwa kwa muda unaotakiwa na sheria. · ' +
        'Records of deals, payments and disputes are kept for as long as the law requires.',
      'Masharti ya Matumizi: unalipa ndani ya Vumaro, na pesa inatunzwa hadi uthibitishe bidhaa au kazi. Ukikaa ' +
        'kimya hadi muda wako uishe, muuzaji anaweza kulipwa. Unaona ada kabla ya kulipa. Mnunuzi na muuzaji ' +
        'wasipokubaliana, Vumaro husikiliza wote wawili na kuamua.',
      'Terms of Use: you pay inside Vumaro, and the money is kept until you confirm the goods or the work. If you ' +
        'stay silent until your time is over, the seller may be paid. You see the fee before you pay. Where buyer ' +
        'and seller disagree, Vumaro hears both and decides.',
    ],
  },
  '/account-deletion': {
    title: 'Kufuta Akaunti · Deleting your account',
    paragraphs: [
      'Fungua Account, kisha bonyeza FUTA AKAUNTI. Jina, namba ya simu na kitambulisho chako vitaondolewa.',
      'Open your profile and press DELETE ACCOUNT. Your name, phone number and identity number are removed.',
      'Kumbukumbu ambazo sheria inataka zitunzwe hubaki bila taarifa zako binafsi. · ' +
        'Records that the law wants kept remain, without your personal details.',
    ],
  },
};

/** The two pages that the app opens in a browser; they lie beside the calls of the service. */
export const legalPages: Area = {
  install({ web }) {
    for (const [path, page] of Object.entries(PAGES)) {
      // The type is set by hand because what is sent is a plain string. The charset belongs to it,
      // as the texts hold characters beyond ASCII, such as the dot between the two languages. The
      // page is drawn again for each request, though its content is fixed.
      web.get(`/api${path}`, (_request, reply) => reply.type('text/html; charset=utf-8').send(draw(page)));
    }
  },
};

/**
 * Title and paragraphs go into the markup exactly as written, so the table must hold only fixed
 * text, with signs such as & or the angle brackets written as entities. The title appears twice,
 * in the browser's tab and as the heading. Each string of the list becomes one paragraph, and the
 * page is declared as Swahili even though English stands beside it.
 */
const draw = ({ title, paragraphs }: Page) => `<!doctype html>
<html lang="sw">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Vumaro: ${title}</title>
<style>
  body { max-width: 40rem; margin: 2rem auto; padding: 0 1rem; font: 1rem/1.6 system-ui, sans-serif; color: #0f2a43 }
  h1 { font-size: 1.4rem }
</style>
<h1>${title}</h1>
${paragraphs.map((text) => `<p>${text}</p>`).join('\n')}
</html>`;
