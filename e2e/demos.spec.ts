/*
 * Walks through the demos that are open to visitors without an account. The course demo is played
 * to its certificate while a read fails, an answer is lost and the page is reloaded; the book demo
 * has to recover from a failed first request. Both end at the form for a new account.
 */
import { expect, press, test, watchToEnd, openCertificate } from './support';

test('a visitor without an account finishes the course demo, across a reload, and opens an account', async ({
  person,
  backend,
}) => {
  const page = await person('Asha');
  // Opens the table of contents and returns the first lesson's button, whose accessible name
  // carries a tick once the lesson is done.
  const contents = async () => {
    await press(page, 'YALIYOMO ▼');
    return page.getByRole('button', { name: /Utangulizi/ });
  };
  await page.goto('/demo/course');
  await page.waitForURL('**/demo/course/uza-kwa-simu');
  await watchToEnd(page);
  // One lesson of three is 33%. After the second it is 66%, as the fraction is cut off and not
  // rounded up.
  await expect(page.getByText('PROGRESS 33%')).toBeVisible();

  // A line that breaks is no reason to begin anew.
  await backend.control('POST', '/next', { path: '/courses/public-demo', status: 503 });
  await page.reload();
  await press(page, 'JARIBU TENA');
  await expect(await contents()).toHaveAccessibleName(/✓/);

  await page.getByRole('button', { name: /Wateja wa kwanza/ }).click();
  await expect(page.getByRole('heading', { name: 'Wateja wa kwanza' })).toBeVisible();
  // The progress of the video is stored but its answer is lost. The lesson must still count, or
  // 66% would not be reached after the quiz.
  await backend.control('POST', '/next', { path: '/courses/public-demo/uza-kwa-simu/progress', lose: true });
  await watchToEnd(page);
  // Only one of the two questions is answered here, so sending asks for the rest and keeps this
  // choice.
  await page.getByRole('radio', { name: 'TZS 2,000', exact: true }).click();
  await press(page, 'TUMA MAJIBU');
  await expect(page.getByRole('alert')).toContainText('Jibu maswali yote kwanza.');
  await press(page, 'OK');
  await page.getByRole('radio', { name: 'Mauzo baada ya kutoa gharama' }).click();
  await press(page, 'TUMA MAJIBU');
  await expect(page.getByText('PROGRESS 66%')).toBeVisible();
  await press(page, 'SOMO LINALOFUATA');
  await expect(page.getByRole('heading', { name: 'Panga bei' })).toBeVisible();
  await watchToEnd(page);

  await page.getByLabel('Jina lako kamili').fill(' Asha Ally ');
  await press(page, 'PATA CHETI CHANGU');
  expect(await openCertificate(page)).toContain('Asha Ally');

  // The account opens in a new window, so the wait for it starts together with the press. Started
  // afterwards, it could miss the window.
  const [account] = await Promise.all([page.waitForEvent('popup'), press(page, 'TENGENEZA AKAUNTI')]);
  await account.getByLabel('Namba ya Simu').fill('0744 123 456');
  await press(account, 'ENDELEA');
  await press(account, 'TANZANIA');
  await expect(account.getByLabel('Jina la Kwanza')).toBeVisible();
});

test('the book demo opens the book that operators chose, also when it could not be had at first', async ({
  person,
  backend,
}) => {
  const page = await person('Asha');
  await backend.control('POST', '/next', { path: '/public-demos/book', status: 503 });
  await page.goto('/demo/book');
  await expect(page.getByRole('button', { name: 'DEMO HAIPATIKANI' })).toBeDisabled();
  await press(page, 'JARIBU TENA');
  await expect(page.getByText('Anza biashara na simu yako')).toBeVisible();
  // Listens on the whole context and not on the page, so the response is also caught if the book
  // opens in a window of its own.
  const [book] = await Promise.all([
    page.context().waitForEvent('response', (response) => response.url().includes('demo_books')),
    press(page, 'FUNGUA DEMO BOOK'),
  ]);
  expect(book.headers()['content-type']).toBe('application/pdf');
  await press(page, 'TENGENEZA AKAUNTI');
  await expect(page.getByLabel('Namba ya Simu')).toBeVisible();
});
