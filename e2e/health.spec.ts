/*
 * Walks one person through the health screens for cycle, weight and pregnancy, and checks what
 * they say as well as what they keep. Dates are counted back from today in Tanzania, so the
 * expected lengths and weeks hold on whatever day the tests run. Records build on each other
 * within a test: a pregnancy entered on one screen changes what the weight and cycle screens may
 * say, which makes the order of the visits matter.
 */
import type { Page } from '@playwright/test';

import { addDays, tanzanianDay } from '../src/rules/calendarDays';
import { expect, PHONES, press, test } from './support';

/**
 * Takes the last button, so it also works on an alert that offers more than one.
 */
const closeAlert = (page: Page) => page.getByRole('alert').getByRole('button').last().click();
const todayIn = (page: Page) => page.getByLabel(/, Leo/);

test('a period is recorded once on a bad line, and everything is gone after the record is deleted', async ({
  backend,
  person,
}) => {
  const asha = await person('Asha', PHONES.asha);
  await press(asha, 'AFYA YANGU');
  await press(asha, 'UZAZI');
  await press(asha, 'MZUNGUKO');

  // An impossible day never leaves the phone; the right one is taken once the line is back.
  const date = asha.getByRole('textbox');
  await date.fill('30/02/2026');
  await press(asha, 'HIFADHI TAREHE');
  await expect(asha.getByRole('alert')).toContainText('Tarehe si sahihi');
  await closeAlert(asha);
  // 29 days back, so that a period starting today gives a cycle of exactly the 29 days expected
  // below.
  const lastMonth = addDays(tanzanianDay(Date.now()), -29);
  await date.fill(lastMonth);
  await backend.control('POST', '/next', { method: 'POST', path: '/health/cycles', lose: true, times: 1 });
  await press(asha, 'HIFADHI TAREHE');
  await expect(asha.getByRole('alert')).toContainText('Tarehe ya kuanza period imeongezwa.');
  await closeAlert(asha);

  // The next period is overdue, so a day without a mark promises nothing.
  const unmarked = asha.getByText('⚪ Lower fertility estimate');
  await expect(asha.getByText('🌸 Ovulation (estimate)')).toBeVisible();
  await expect(unmarked).toBeHidden();
  // With a start today the estimates reach ahead again, and days without a mark get their meaning
  // back.
  await press(asha, '🩸 PERIOD YANGU IMEANZA');
  await closeAlert(asha);
  await expect(unmarked).toBeVisible();
  await expect(todayIn(asha)).toHaveAccessibleName(/Period/);
  await expect(asha.getByText('29 days')).toBeVisible();
  await press(asha, 'PERIOD YANGU IMEISHA');
  await closeAlert(asha);
  await expect(asha.getByText(/^Iliisha/)).toBeVisible();

  await press(asha, 'Rudi');
  await expect(asha.getByText('Makadirio ya sasa')).toBeVisible();
  await asha.goto('/health');
  await press(asha, 'FUTA REKODI ZANGU ZA AFYA');
  await press(asha, 'FUTA');
  await expect(asha.getByText('Rekodi zako zote za afya zimefutwa.')).toBeVisible();
  await press(asha, 'UZAZI');
  await expect(asha.getByText('Unatumia makadirio haya kwa lengo gani?')).toBeVisible();
  await expect(asha.getByText('Makadirio ya sasa')).toBeHidden();
  // Only the record of amina is left: the deletion took all of Asha's and nobody else's.
  expect((await backend.records('health_records')).map(({ id }) => id)).toEqual(['amina']);
});

test('a first weight gives the BMI, and the screen closes when the operators close the area', async ({
  backend,
  person,
}) => {
  const asha = await person('Asha', PHONES.asha);
  await asha.goto('/health/weight');
  await asha.getByLabel('Urefu wako (cm)').fill('170');
  // The comma must be read as a decimal point: 72.2 / (1.7 × 1.7) is 24.98, shown as 25. Cut off
  // at the comma, 72 would give 24.9.
  await asha.getByLabel('Uzito wako (kg)').fill('72,2');
  await press(asha, 'KOKOTOA BMI');
  await expect(asha.getByRole('alert')).toContainText('Uzito umehifadhiwa');
  await closeAlert(asha);
  await expect(asha.getByText('BMI: 25')).toBeVisible();
  await expect(asha.getByText('Mizani ya nyumbani')).toBeVisible();

  // Switched off while the screen is open, so it is the next attempt to save that has to notice.
  await backend.control('PATCH', '/documents/settings/service_controls', { zuzoRuzavEnabled: false });
  await asha.getByLabel('Uzito wa leo (kg)').fill('72');
  await press(asha, 'HIFADHI');
  await expect(asha.getByRole('alert')).toContainText('AFYA YANGU haipatikani kwa sasa.');
  await closeAlert(asha);
  await asha.waitForURL('**/dashboard');
});

test('who is or was pregnant reads nothing of BMI or of losing weight, and bleeding is no period', async ({
  person,
}) => {
  const asha = await person('Asha', PHONES.asha);
  await asha.goto('/health/pregnancy');
  // 180 days are 25 full weeks and 5 days, which puts her in week 26.
  await asha.getByRole('textbox').fill(addDays(tanzanianDay(Date.now()), -180));
  await press(asha, 'KOKOTOA ESTIMATED DUE DATE');
  await expect(asha.getByText('Week 26')).toBeVisible();
  await asha.goto('/health/weight');
  await asha.getByLabel('Urefu wako (cm)').fill('170');
  await asha.getByLabel('Uzito wako (kg)').fill('82');
  await press(asha, 'HIFADHI');
  await expect(asha.getByRole('alert')).toContainText('Uzito umehifadhiwa');
  await closeAlert(asha);
  // The saved weight has to show first, or the missing words would prove nothing.
  await expect(asha.getByText('82 kg')).toBeVisible();
  await expect(asha.getByText(/BMI|PUNGUZA/)).toHaveCount(0);

  // She bleeds, and there is no line.
  await asha.goto('/health/cycle');
  const started = asha.getByRole('button', { name: '🩸 PERIOD YANGU IMEANZA' });
  // The page must be ready before the line is cut, because it could not load afterwards. The
  // advice then has to come without any answer from the backend.
  await expect(started).toBeEnabled();
  await asha.context().setOffline(true);
  await started.click();
  await expect(asha.getByRole('alert').last()).toContainText('Nenda kituo cha afya leo.');
  await asha.context().setOffline(false);

  // What she weighed in the pregnancy counts no more after it.
  await asha.goto('/health/pregnancy');
  await press(asha, 'SITISHA PREGNANCY MODE');
  await press(asha, 'SITISHA');
  await expect(asha.getByText('Tarehe moja tu')).toBeVisible();
  await asha.goto('/health/weight');
  await expect(asha.getByText('82 kg')).toBeVisible();
  // The 82 kg stay in the list, but no BMI may be worked out from them although the height is
  // known.
  await expect(asha.getByText(/BMI|PUNGUZA/)).toHaveCount(0);
});
