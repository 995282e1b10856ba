/*
 * Plays one sale between a buyer and a seller, each on a page of their own, and finds the controls
 * by role, label or text, as somebody with a screen reader would. The backend fixture prepares the
 * second seller and the payment, and later moves the delivery date. The steps depend on one
 * another: the seller learns of the order from a notice, the buyer learns of the parcel from
 * another, and the complaint opens only from that sale.
 */
import { expect, PHONES, press, test } from './support';

test('a buyer who sees nothing pays the right one of two sellers the right sum, hears of the goods, and complains', async ({
  backend,
  person,
}) => {
  const { id: _id, ...seller } = await backend.control('GET', '/documents/users/baraka');
  // The copy keeps the shop's name and changes only phone and username, so a search for "Baraka"
  // has to offer two sellers that only the username tells apart.
  await backend.control('PUT', '/documents/users/other', {
    ...{ ...seller, phone: '+255712000099', username: 'baraka.mwingine' },
  });
  const [amina, baraka] = await Promise.all([person('Amina', PHONES.amina), person('Baraka', PHONES.baraka)]);
  await backend.control('POST', '/payments', { outcome: 'secured', delayMs: 0 });

  await amina.goto('/create');
  await press(amina, 'Chagua muamala wa bidhaa');
  await amina.getByLabel('Jina la Bidhaa').fill('Taa ya sola');
  await amina.getByLabel('Kiasi (TZS)').fill('150000');
  await amina.getByLabel('andika jina lake au namba ya simu').fill('Baraka');
  await expect(amina.getByRole('button', { name: 'Chagua: Baraka Electronics' })).toHaveCount(2);
  await amina.getByRole('button', { name: 'Chagua: Baraka Electronics, @baraka.mwakalinga' }).click();
  // The anchor keeps out the buttons of the result list, whose names begin with "Chagua:".
  await expect(amina.getByRole('button', { name: /^Baraka Electronics, @baraka.mwakalinga/ })).toBeVisible();
  await press(amina, 'ENDELEA');
  await press(amina, 'FANYA MALIPO');
  await press(amina, 'TANZANIA');
  await press(amina, 'M-Pesa');
  await amina.getByRole('textbox', { name: 'Namba ya Simu' }).fill('0712 000 001');
  // The goods cost 150,000, so 2,000 comes on top.
  await press(amina, 'LIPA TZS 152,000');
  await expect(amina.getByRole('dialog')).toHaveAccessibleDescription(/TZS\s152,000/);
  await press(amina, 'Endelea Kulipa');

  await baraka.getByRole('status').getByText('kwa ajili ya “Taa ya sola”').click();
  await press(baraka, 'Bidhaa za Kushikika');
  await press(baraka, 'NITATUMA MWENYEWE');
  await press(baraka, 'Kesho');
  await baraka.getByLabel('Kampuni / Njia ya Usafirishaji').fill('Basi la Shabiby');
  await baraka.getByLabel('Namba ya Ufuatiliaji / Kumbukumbu').fill('SB-77');
  await press(baraka, 'NIMETUMA TAYARI');
  await press(baraka, 'Thibitisha Kutuma');

  await amina.getByRole('status').getByText('ametuma “Taa ya sola”').click();
  // The day on which it should have arrived goes by.
  const sold = (await backend.records<{ id: string; product: string }>('transactions')).find(
    ({ product }) => product === 'Taa ya sola',
  );
  const yesterday = new Date(Date.now() - 24 * 3600_000).toISOString();
  // The seller has promised tomorrow; moving the date in the store saves the wait.
  await backend.control('PATCH', `/documents/transactions/${sold!.id}`, { expectedDeliveryDate: yesterday });
  await press(amina, 'RIPOTI TATIZO');
  await amina.getByRole('textbox', { name: 'Sababu' }).fill('Haiwaki');
  await press(amina, 'TUMA MALALAMIKO');
  await expect(amina).toHaveURL(/\/dispute\/chat/);

  await baraka.goto(new URL(amina.url()).pathname + new URL(amina.url()).search);
  await baraka.getByRole('textbox', { name: 'Ujumbe' }).fill('Ilikuwa nzima');
  await press(baraka, 'Tuma ujumbe');
  // Attached is enough, since a spoken notice need not be seen.
  await expect(
    amina.getByRole('status').getByText('Baraka Electronics • Seller: Ilikuwa nzima'),
  ).toBeAttached();
});
