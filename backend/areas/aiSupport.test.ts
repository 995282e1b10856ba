/*
 * Checks the help-centre assistant through its HTTP routes on a running test backend. The table
 * pins which answer wins when a message fits several topics, and which messages lead to a person.
 * The two tests after it follow one conversation over many messages, first for a signed-in account
 * whose words land in a support case, then for a signed-out visitor whose words wait under a
 * token. They share one backend, which is reset before each test.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  // The parentheses are needed, since a statement that begins with a brace would be read as a
  // block. The client is taken out, and whatever remains, close() among it, becomes `backend`.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * Headers choose the route: with them the message goes to the signed-in one, without them to the
 * public one. `said` becomes earlier user turns of the history, and `action` is undefined when the
 * reply carries no actions.
 */
const ask = async (message: string, talk: string, headers?: Record<string, string>, said: string[] = []) => {
  const history = said.map((text) => ({ role: 'user', text }));
  const path = headers ? '/api/ai-support/message' : '/api/ai-support/public/message';
  const { body } = await client.call('POST', path, { message, history, conversationId: talk }, headers);
  return { reply: body.reply as string, action: body.actions?.[0] };
};

test.each([
  ['Je, nikimlipa muuzaji moja kwa moja malipo yangu ni salama?', '“Ongea na support agent”'],
  ['The agent wants me to pay outside the app', '“Ongea na support agent”'],
  ['Muuzaji anataka nimtumie pesa kwa namba yake', 'Lipa ndani ya app pekee'],
  ['Nimlipe muuzaji kabla ya kupokea?', 'Lipa ndani ya app pekee'],
  ['Muuzaji anaomba nimtumie nauli', 'Lipa ndani ya app pekee'],
  ['Muuzaji anataka pesa kwenye akaunti yake ya benki', 'Lipa ndani ya app pekee'],
  ['Nilipe kwa M-Pesa ya muuzaji?', 'Lipa ndani ya app pekee'],
  ['Anataka nimtumie hela kwenye Airtel Money yake', 'Lipa ndani ya app pekee'],
  ['Nimelipa, muuzaji hapokei nikimpigia kwenye simu yake', '“OMBA REFUND”'],
  ['She wants the money sent to her bank account', 'Lipa ndani ya app pekee'],
  ['Il veut que je paie sur son compte', 'Lipa ndani ya app pekee'],
  ['Pesa imekatwa lakini muamala haujabadilika', '“Ongea na support agent”'],
  ['Risiti yangu iko wapi?', '“Ongea na support agent”'],
  ['Nataka kurudishiwa pesa yangu, lini?', '“OMBA REFUND”'],
  ['Muuzaji hajatuma mzigo', '“OMBA REFUND”'],
  ['Pesa yangu itarudi lini?', '“OMBA REFUND”'],
  ['When does my money come back?', '“OMBA REFUND”'],
  ['Ameniletea kitu kingine', '“OMBA REFUND”'],
  ['Oda yangu iko wapi?', 'Fungua “Activity”'],
  ['Course niliyonunua iko wapi?', '“COURSE ZANGU”'],
  ['My parcel came broken', '“OMBA REFUND”'],
  ['Mnunuzi hajathibitisha, nitalipwa lini?', '“OMBA MALIPO”'],
  ['When will I be paid?', '“OMBA MALIPO”'],
  ['Malipo yangu hayajathibitishwa', 'Kama pesa zimekatwa'],
  ['Sijapata PIN yangu', 'START PIN'],
  ['Nabadilishaje PIN?', '“BADILISHA PIN YA VUMARO”'],
  ['Nanunuaje, na ada ni ngapi?', 'ndani ya app'],
  ['Je, pesa yangu ni salama?', 'Kinacholindwa'],
  ['Nataka kuuza nguo', '“FUNGUA DUKA LANGU”'],
  ['Pesa yangu iko salama? Muuzaji hapatikani', 'gusa “Ongea na support agent”'],
  ['Nataka kuuza, mnunuzi hapatikani', 'gusa “Ongea na support agent”'],
  ['Pesa imepotea nilipotaka kununua', 'Samahani, sijui'],
  ['Muuzaji kakimbia na pesa yangu, je nalindwa?', 'Samahani, sijui'],
  ['Seller disappeared, am I protected?', 'Samahani, sijui'],
  ['Nimelipa mara mbili', 'Support inaweza kukusaidia'],
  ['I sent the money to the wrong number', 'Support inaweza kukusaidia'],
  ['Nimetapeliwa', 'Support inaweza kukusaidia'],
  ['I confirmed by mistake', 'Support inaweza kukusaidia'],
  ['Nataka kurudishiwa pesa, muamala vmk3p7q2wxy', 'Support inaweza kukusaidia'],
])('the assistant answers %s with %s', async (message, answer) => {
  // Each row is sent signed out under the same conversation id. Without the reset before each
  // test, a handoff left by one row would give every later row an action.
  const { reply, action } = await ask(message, 'one');
  expect(reply).toContain(answer);
  // The reply that hands over begins with “Support”. Rows that merely mention the button “Ongea na
  // support agent” begin otherwise, and must come without an action.
  expect(action?.type).toBe(answer.startsWith('Support') ? 'human_escalation' : undefined);
});

test('the assistant passes on all that somebody says, before and after the wish for a person', async () => {
  const { amina } = await client.signInAll(['amina']);
  const { action } = await ask('Agent amechukua mzigo wangu', 'one', amina, ['Habari']);
  const path = `/api/support/cases/${action.caseId}`;
  // Without an answer she asks again.
  const said = ['Agent amechukua mzigo wangu', 'Ni Juma, 0712000003', 'Pesa yangu imepotea'];
  // The first message repeats the end of what opened the case, and the last repeats the one before
  // it; neither may be stored again, though each still gets the same case id.
  for (const message of [...said, 'Pesa yangu imepotea']) {
    expect(await ask(message, 'one', amina)).toMatchObject({
      reply: expect.stringContaining('Nimefungua ticket'),
      action: { caseId: action.caseId },
    });
  }
  // A question with a known answer gets that answer even while a case is open, and is written into
  // the case too.
  expect((await ask('Nimesahau PIN', 'one', amina)).reply).toContain('START PIN');
  const { messages } = (await client.call('GET', `${path}/messages`, undefined, amina)).body;
  // Six messages were sent and four are stored: the opening one joined with its history, then the
  // three that were not repeats.
  expect(messages.map(({ message }: { message: string }) => message)).toEqual([
    'Habari\nAgent amechukua mzigo wangu',
    'Ni Juma, 0712000003',
    'Pesa yangu imepotea',
    'Nimesahau PIN',
  ]);

  const agent = await client.openPanel((await client.signIn(PHONES.rehema)).headers);
  await client.call('POST', `${path}/close`, {}, agent);
  // A closed case no longer collects messages, so thanks lead nowhere, and a new wish for a person
  // opens another case.
  expect((await ask('Asante', 'one', amina)).action).toBeUndefined();
  expect((await ask('Nataka mtu', 'one', amina)).action.caseId).not.toBe(action.caseId);
});

test('it does the same for somebody who is signed out', async () => {
  await ask('Agent amechukua mzigo wangu', 'one', undefined, ['Habari']);
  const { publicIntentToken } = (await ask('Ni Juma, 0712000003', 'one')).action;
  // Another conversation id must not reach the handoff of the first, although both visitors are
  // signed out.
  expect((await ask('Habari', 'another')).action).toBeUndefined();
  const request = {
    category: 'Tatizo jingine',
    phone: PHONES.amina,
    message: 'Nisaidieni.',
    hasScreenshot: false,
    aiEscalationToken: publicIntentToken,
  };
  await client.call('POST', '/api/support/public/cases', request);
  // The request itself says just “Nisaidieni.”; the earlier words can reach the ticket through the
  // token alone.
  const tickets = await client.records('prelogin_cases');
  expect(tickets.find(({ aiHandoff }: { aiHandoff?: object }) => aiHandoff).aiHandoff.customerIssue).toBe(
    'Habari\nAgent amechukua mzigo wangu\nNi Juma, 0712000003',
  );
});
