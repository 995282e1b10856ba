/*
 * Drives the alert queue without a screen: takes the first alert and answers it as a press would.
 * Answers run in a microtask, so the tests wait a turn before they look at the effects.
 */
import { alertQueue, answerAlert, dismissalOf, dismissOpenChoices, showAlert } from './alerts';

test('alerts wait for each other, and the next one may come from the answer', async () => {
  showAlert('Kwanza', '', [{ text: 'OK', onPress: () => showAlert('Tatu') }]);
  showAlert('Pili');
  const titles: string[] = [];
  for (let alert = alertQueue.first(); alert; alert = alertQueue.first()) {
    titles.push(alert.title);
    answerAlert(alert, alert.buttons[0]);
    // A second press finds nothing to answer.
    answerAlert(alert, alert.buttons[0]);
    // Lets the answer to 'Kwanza' run, which puts 'Tatu' behind 'Pili' before the loop looks
    // again.
    await null;
  }
  expect(titles).toEqual(['Kwanza', 'Pili', 'Tatu']);
});

test('a lock leaves open questions as if they had been refused, and keeps plain notices', async () => {
  const answers: string[] = [];
  showAlert('Futa akaunti?', '', [
    { text: 'Ghairi', style: 'cancel', onPress: () => answers.push('cancelled') },
    { text: 'Futa', style: 'destructive', onPress: () => answers.push('deleted') },
  ]);
  showAlert('Imehifadhiwa');
  // Two buttons make a choice, so its cancel answer runs; the notice has one and stays.
  dismissOpenChoices();
  await null;
  expect(answers).toEqual(['cancelled']);
  const notice = alertQueue.first();
  expect(notice?.title).toBe('Imehifadhiwa');
  if (notice) answerAlert(notice, dismissalOf(notice));
});
