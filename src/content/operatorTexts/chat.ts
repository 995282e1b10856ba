/*
 * Supplies the fixed texts of a conversation: the empty input, the notice that a closed one takes
 * no new messages, and the safety warning. None of them names a value, so they are shown as they
 * stand.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The safety notice carries three separate rules: pay through the official system, a message
 * proves no payment, and send no password or PIN. An edit has to keep all three in both languages,
 * since sw and en are independent strings that nothing compares.
 */
export const texts = {
  'chat.closed.message': {
    limit: 180,
    sw: 'Mazungumzo haya yamefungwa na hayawezi kupokea ujumbe mpya.',
    en: 'This conversation is closed and cannot receive new messages.',
  },
  'chat.input.placeholder': { limit: 80, sw: 'Andika ujumbe...', en: 'Write a message...' },
  'chat.safety.notice': {
    limit: 300,
    sw: 'Kwa usalama wako, kamilisha malipo kupitia mfumo rasmi wa Vumaro pekee. Ujumbe si uthibitisho wa malipo. Usitume password, PIN ya Vumaro, PIN ya malipo au taarifa nyingine za siri kwenye chat.',
    en: 'For your safety, complete payments only through the official Vumaro system. A message is not proof of payment. Never send a password, your Vumaro PIN, payment PIN or other secret information in the chat.',
  },
} satisfies OperatorTexts;
