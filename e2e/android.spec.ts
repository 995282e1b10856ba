/*
 * Runs the app's Android script on a simulated phone against a local backend and judges it by the
 * views it would show. Two tests follow a person through a payment and a chat; the rest are
 * generated, one for each kind of user in `ADDRESSES`, and visit that user's addresses in turn.
 * The helpers at the end read the list of views to find the screen in front, texts outside the
 * window and the lower end of the page.
 */
import { buildAndroidScript } from '../scripts/build';
import { ADDRESSES } from './addresses';
import { startPhone, wordsIn, type Phone } from './phone/phone';
import { KEYBOARD_TOP, WINDOW, type View } from './phone/screen';
import { expect, PHONES, test } from './support';

/**
 * Expects a phone on which nobody is signed in yet. Waiting for `Account` at the end lets callers
 * open other screens without overtaking the sign-in.
 */
async function signIn(phone: Phone, number: string) {
  await phone.press('Endelea');
  await phone.type('Namba ya Simu', number);
  await phone.press('ENDELEA');
  await phone.type('Weka PIN', '1234');
  await phone.press('INGIA');
  await phone.sees('Account');
}

test('on a phone, somebody signs in, agrees on a deal and pays it, and is still signed in after a new start', async ({
  backend,
}) => {
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });
  const script = await buildAndroidScript();
  // Stands for what outlasts the app. The second start gets the same map and no sign-in, so
  // finding the home screen there proves that the session was kept.
  const storage = new Map<string, string>();
  const phone = await startPhone(script, backend.url, storage);
  await signIn(phone, PHONES.amina);
  await phone.press('TESOKA');
  await phone.press('Chagua muamala wa bidhaa');
  await phone.type('Jina la Bidhaa', 'Pikipiki ya umeme');
  await phone.type('Kiasi (TZS)', '150000');
  await phone.type('andika jina lake au namba ya simu', 'Barak');
  await phone.press('Baraka Electronics');
  await phone.press('ENDELEA');
  await phone.press('FANYA MALIPO');
  await phone.press('TANZANIA');
  await phone.press('M-Pesa');
  await phone.type('Namba ya Simu', '0712 000 001');
  await phone.press('LIPA TZS 152,000');
  await phone.press('Endelea Kulipa');
  await phone.sees('MALIPO YAMELINDWA');
  phone.close();

  const again = await startPhone(script, backend.url, storage);
  await again.sees('TESOKA');
  again.close();
  expect([...phone.faults, ...again.faults]).toEqual([]);
});

test('on a small phone, the way to an order leaves its room to the message that a buyer answers', async ({
  backend,
}) => {
  const phone = await startPhone(await buildAndroidScript(), backend.url);
  await signIn(phone, PHONES.amina);
  await phone.open('/chat/product-enquiry?conversationId=enquiry-basket-amina');
  await phone.sees('ENDELEA NA ODA');
  await phone.setKeyboard(true);
  const words = phone.shown().map(wordsIn);
  expect(words).toContain('Kipo kimoja cha bluu. Nikuwekee?');
  // The message and the button compete for the little room above the keyboard, and the button has
  // to give way.
  expect(words).not.toContain('ENDELEA NA ODA');
  await phone.setKeyboard(false);
  await phone.sees('ENDELEA NA ODA');
  phone.close();
});

for (const [who, addresses] of Object.entries(ADDRESSES)) {
  test(`on a phone, ${who}: each address opens, with nothing cut off or behind the keyboard`, async ({
    backend,
  }) => {
    const phone = await startPhone(await buildAndroidScript(), backend.url);
    const administrator = who === 'administrator';
    // A name without a number in `PHONES` gives `undefined`, and the addresses are then visited
    // signed out. The administrator signs in as Rehema and unlocks the panel as well.
    const number = administrator ? PHONES.rehema : PHONES[who as keyof typeof PHONES];
    if (number) await signIn(phone, number);
    if (administrator) {
      await phone.open('/admin/unlock');
      await phone.type('Password ya Admin Panel', 'vumaro-panel');
      await phone.press('INGIA ADMIN PANEL');
      await phone.sees('Admin Rahisi');
    }
    const faults: string[] = [];
    for (const address of addresses) {
      await phone.open(address);
      // It stays up: the next screens open above it.
      if (address === addresses[0]) await phone.setKeyboard(true);
      // Without a screen, `routeOf` cuts 22 letters off the nine of "undefined", which leaves an
      // empty route.
      const route = routeOf(phone.shown());
      // Taking the faults out of the phone's list keeps them from being reported again under the
      // next address. They are collected, so one run tells of several bad addresses.
      const found = [...phone.faults.splice(0), ...cutOff(phone.shown())];
      if (!leadsTo(address, route)) found.push(`it ended at ${route || 'no screen'}`);
      const hasField = phone.shown().some(({ type }) => type === FIELD);
      if (hasField && endOf(phone.shown()) > KEYBOARD_TOP) found.push('the page ends behind the keyboard');
      faults.push(...found.map((fault) => `${address}: ${fault}`));
      // After an error that nothing has caught, the app shows no other screen.
      if (!route) break;
    }
    phone.close();
    expect(faults).toEqual([]);
  });
}

/**
 * The tests above may use these constants and helpers because their callbacks run after the whole
 * module has been evaluated.
 */
const FIELD = 'AndroidTextInput';
const TEXT = 'RCTText';
const PAGE = 'RCTScrollView';
const STRIP = 'AndroidHorizontalScrollView';

/**
 * Climbs from parent to parent up to the root. The view itself does not count, so a page is not
 * inside itself.
 */
const liesIn = (type: string, { parent }: View): boolean =>
  parent !== undefined && (parent.type === type || liesIn(type, parent));

/** The route of the screen in front, such as "courses/manage/[courseId]": its id has 22 more letters. */
const routeOf = (views: View[]): string =>
  String(views.findLast(({ type }) => type === 'RNSScreen')?.props.screenId).slice(0, -22);

/**
 * Makes a pattern of the route: "courses/manage/[courseId]" becomes `^/courses/manage/[^/]+$`,
 * which fits "/courses/manage/7?tab=1" once the query is cut off. A final "index" is dropped, so
 * the route "index" fits "/".
 */
const leadsTo = (address: string, route: string): boolean =>
  new RegExp(`^/${route.replace(/\/?index$/, '').replace(/\[\w+\]/, '[^/]+')}$`).test(address.split('?')[0]!);

/** Texts that leave the window at a side; those of a strip can be scrolled to. */
const cutOff = (views: View[]): string[] =>
  views
    .filter((view) => view.type === TEXT && !liesIn(STRIP, view))
    .filter(({ left, width }) => left < 0 || left + width > WINDOW.width)
    .map((view) => `"${wordsIn(view)}" is cut off`);

/** How far down a screen goes. Of a page that scrolls, the frame counts. */
const endOf = (views: View[]): number =>
  Math.max(
    ...views
      .filter((view) => [PAGE, TEXT, FIELD].includes(view.type) && !liesIn(PAGE, view))
      .map(({ top, height }) => top + height),
  );
