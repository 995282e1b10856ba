/*
 * Follows sellers through opening a shop, listing goods and editing them, and checks both what the
 * screens show and what the store holds afterwards. The backend fixture approves the shop, loses
 * an answer and changes records behind an open form, as another phone, a buyer or an administrator
 * would. The order of those changes is the point of the second test: the form is loaded first,
 * then the record changes, and only then is the form saved.
 */
import type { Page } from '@playwright/test';

import { expect, PHONES, press, test } from './support';

type Application = { id: string };
type Product = { id: string; name: string; imageUrls: string[]; digitalTotalCodeCount?: number };

/**
 * Matches the whole label, so that a name which is also part of a longer label finds one field
 * only.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

async function addPicture(page: Page) {
  // Listening starts before the press, since the chooser may open at once. The wait for the badge
  // at the end makes sure that the picture has been taken in before anything is sent.
  const chosen = page.waitForEvent('filechooser');
  await press(page, 'ONGEZA PICHA KUTOKA GALLERY');
  await (await chosen).setFiles('assets/icons/icon.png');
  await expect(page.getByText('PICHA KUU', { exact: true })).toBeVisible();
}

test('a new seller opens a shop and sells a licence key, which its buyer sees and confirms', async ({
  person,
  backend,
}) => {
  const seller = await person('Amina', PHONES.amina);
  await seller.goto('/shops/manage');
  await press(seller, 'FUNGUA DUKA');
  await field(seller, 'Jina la duka').fill('Amina Digital');
  await field(seller, 'Maelezo').fill('Kamusi na masomo');
  await field(seller, 'Namba ya Simu').fill('0712000001');
  // Each refusal leads to what is missing, also where that is out of view.
  await seller.setViewportSize({ width: 360, height: 640 });
  await press(seller, 'TUMA OMBI');
  await press(seller, 'OK');
  // A ratio of 1 asks for the whole option to be in view, not just its edge. On this small screen
  // that takes scrolling.
  await expect(seller.getByRole('radio', { name: 'Duka la Jumla' })).toBeInViewport({ ratio: 1 });
  await choose(seller, 'Duka la Rejareja');
  await press(seller, 'TUMA OMBI');
  await press(seller, 'OK');
  // A missing text is answered by putting the cursor into its field.
  await expect(field(seller, 'Eneo')).toBeFocused();
  await field(seller, 'Eneo').fill('Mwanza');
  await press(seller, 'TUMA OMBI');
  await press(seller, 'OK');
  await expect(seller.getByText('HALI:PENDING')).toBeVisible();
  await expect(seller.getByRole('button', { name: 'TUMA OMBI' })).toBeHidden();
  // Takes the last record as the application just sent. It is approved through the control
  // interface, so no administrator has to sign in.
  const application = (await backend.records<Application>('shop_applications')).at(-1);
  await backend.control('POST', `/shops/applications/${application?.id}`, { status: 'approved' });

  await press(seller, 'Rudi');
  await seller.getByRole('button', { name: /^ONGEZA BIDHAA/ }).click();
  await choose(seller, 'Bidhaa ya Kidigitali');
  // Some categories are for courses alone.
  await expect(seller.getByRole('radio', { name: 'Vitabu na digital' })).toBeVisible();
  // Counting to zero would also pass on a list not yet drawn, so the category that must be there
  // is awaited first.
  await expect(seller.getByRole('radio', { name: 'Ufundi wa mikono' })).toHaveCount(0);
  await choose(seller, 'Vitabu na digital');
  await choose(seller, 'Vitabu vya PDF');
  await field(seller, 'Jina la bidhaa').fill('Kamusi ya sauti');
  await field(seller, 'Maelezo').fill('Maneno elfu kumi');
  await field(seller, 'Bei (TZS)').fill('25000');
  await press(seller, 'ENDELEA');
  await choose(seller, 'Access Code / License Key');
  // Two lines make two codes, which the stored product later has to count as 2.
  await field(seller, 'Access codes — code moja kwa kila mstari').fill('SAUTI-1\nSAUTI-2');
  await field(seller, 'Maelekezo kwa mteja (si lazima)').fill('Ingiza code kwenye sauti.example');
  await press(seller, 'ENDELEA');
  await addPicture(seller);

  // The product is created, but the answer never comes: another try makes no second one.
  await backend.control('POST', '/next', { method: 'POST', path: '/shops/owner/products', lose: true });
  await press(seller, 'PUBLISH BIDHAA');
  await press(seller, 'OK');
  await press(seller, 'PUBLISH BIDHAA');
  await expect(seller.getByText('Bidhaa imehifadhiwa vizuri.')).toBeVisible();
  await press(seller, 'OK');
  await expect(seller.getByText('Kamusi ya sauti')).toBeVisible();
  const listed = (await backend.records<Product>('products')).filter(
    ({ name }) => name === 'Kamusi ya sauti',
  );
  // Matching against an array also compares its length: a second product made by the repeated
  // press would fail here.
  expect(listed).toMatchObject([{ digitalTotalCodeCount: 2, imageUrls: [expect.any(String)] }]);

  const buyer = await person('Baraka', PHONES.baraka);
  await buyer.goto(`/shops/product-details?productId=${listed[0]?.id}`);
  await press(buyer, 'NUNUA SASA');
  await press(buyer, 'ENDELEA');
  await press(buyer, 'FANYA MALIPO');
  await press(buyer, 'TANZANIA');
  await press(buyer, 'M-Pesa');
  await field(buyer, 'Namba ya Simu').fill('0712 000 002');
  await backend.control('POST', '/payments', { outcome: 'secured' });
  // The price of 25,000 and 1,000 on top of it.
  await press(buyer, 'LIPA TZS 26,000');
  await press(buyer, 'Endelea Kulipa');
  await press(buyer, 'ANGALIA ACCESS CODE');
  await expect(buyer.getByText('SAUTI-1')).toBeVisible();
  await expect(buyer.getByText('Ingiza code kwenye sauti.example')).toBeVisible();
  await press(buyer, 'NDIYO, IMEFUNGUKA');
  await expect(buyer.getByText('MUAMALA UMEKAMILIKA', { exact: true })).toBeVisible();
});

test("a seller's two phones, the buyers and an administrator leave each other's changes alone", async ({
  person,
  backend,
}) => {
  const seller = await person('Hamisi', '+255712000011');
  // Writes straight to the store while the seller's page stays as it is, which makes the open form
  // out of date.
  const change = (record: string, fields: object) => backend.control('PATCH', `/documents/${record}`, fields);

  await seller.goto('/shops/manage');
  await field(seller, 'Eneo').fill('Kariakoo, Mtaa wa Congo');
  // The form was loaded with the old number. Saving the new location must not write that number
  // back.
  await change('shops/hamisi-jumla', { phone: '+255799000011' });
  await press(seller, 'HIFADHI TAARIFA ZA DUKA');
  await press(seller, 'OK');
  expect(await backend.control('GET', '/documents/shops/hamisi-jumla')).toMatchObject({
    phone: '+255799000011',
    location: 'Kariakoo, Mtaa wa Congo',
  });

  // Goods in a category that operators have closed can still be changed.
  await change('shop_categories/home', { isActive: false });
  await seller.goto('/shops/manage/products');
  // The list has to be drawn with the old stock before the store changes, or it would not be the
  // older one.
  await expect(seller.getByText('Sabuni za mche')).toBeVisible();
  await change('products/soap', { stock: 130 });
  // The form shows what is left, also where the list was older.
  await press(seller, 'HARIRI: Sabuni za mche');
  await expect(field(seller, 'Stock')).toHaveValue('130');
  await field(seller, 'Maelezo').fill('Katoni ya miche 24');
  // The form still shows 130 and an active product. Only the description was edited, so after
  // saving, the stock must be 90 and the product still switched off.
  await change('products/soap', { stock: 90, isActive: false });
  await press(seller, 'ENDELEA');
  await press(seller, 'HIFADHI MABADILIKO');
  await press(seller, 'OK');
  expect(await backend.control('GET', '/documents/products/soap')).toMatchObject({
    stock: 90,
    isActive: false,
    description: 'Katoni ya miche 24',
  });

  // What the other phone has deleted leaves this one's list once its change is refused.
  await press(seller, 'HARIRI: Sabuni za mche');
  // Deleted while its form is open, so the refusal comes only when the change is saved.
  await backend.control('DELETE', '/documents/products/soap');
  await field(seller, 'Maelezo').fill('Katoni ya miche 48');
  await press(seller, 'ENDELEA');
  await press(seller, 'HIFADHI MABADILIKO');
  await press(seller, 'OK');
  await expect(seller.getByRole('button', { name: 'HARIRI: Sabuni za mche' })).toBeHidden();
});
