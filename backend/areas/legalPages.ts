import type { Area } from '../core/service';

type Page = { title: string; paragraphs: string[] };

const PAGES: Record<string, Page> = {
  '/privacy-policy': {
    title: 'Sera ya Faragha · Privacy Policy',
    paragraphs: [
      'Vumaro hutumia namba yako ya simu, majina na namba ya kitambulisho kukutambua na kulinda miamala yako. ' +
        'Hatuuzi taarifa zako.',
      'Vumaro uses your phone number, names and identity number to know you and to protect your deals. ' +
        'We do not sell your information.',
      'Taarifa za miamala, malipo na migogoro hutunzwa kwa muda unaotakiwa na sheria. · ' +
        'Records of deals, payments and disputes are kept for as long as the law requires.',
    ],
  },
  '/account-deletion': {
    title: 'Kufuta Akaunti · Deleting your account',
    paragraphs: [
      'Fungua Wasifu, kisha bonyeza FUTA AKAUNTI. Jina, namba ya simu na kitambulisho chako vitaondolewa.',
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
      web.get(`/api${path}`, (_request, reply) => reply.type('text/html; charset=utf-8').send(draw(page)));
    }
  },
};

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
