/*
 * Supplies the texts of the help centre, including the help that people can ask for before they
 * log in. They separate two routes: the assistant for a quick question, and a person for a serious
 * issue. A further group leads someone through a new PIN by way of a temporary START PIN from a
 * support agent. The confirmation of a sent message takes the ticket number as its one value.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The startPin instructions describe a fixed order: the agent verifies the identity, the person
 * returns to PIN Login with phone number and START PIN, then creates a new PIN. The return button
 * repeats the names START PIN and PIN Login, so rename them in both places. prelogin.instructions
 * also warns against writing a PIN or password in the message. ticketSuccess needs ticketNumber:
 * with 1042 localizedCopy gives "Ticket number: 1042.", and without it "Ticket number: ." with no
 * error.
 */
export const texts = {
  'helpCenter.contactSupportButton': {
    limit: 60,
    sw: 'TUMA UJUMBE KWA SUPPORT',
    en: 'SEND A MESSAGE TO SUPPORT',
  },
  'helpCenter.prelogin.instructions': {
    limit: 220,
    sw: 'Chagua aina ya tatizo, andika namba yako ya simu na ueleze kilichotokea. Usiandike PIN wala nenosiri.',
    en: 'Choose the issue type, enter your phone number and explain what happened. Do not write your PIN or password.',
  },
  'helpCenter.prelogin.title': { limit: 70, sw: 'Msaada kabla ya kuingia', en: 'Help before login' },
  'helpCenter.quickHelp.button': { limit: 60, sw: 'ULIZA VUMARO ASSISTANT', en: 'ASK VUMARO ASSISTANT' },
  'helpCenter.quickHelp.label': {
    limit: 60,
    sw: 'TATIZO DOGO / SWALI LA HARAKA',
    en: 'SMALL ISSUE / QUICK QUESTION',
  },
  'helpCenter.returnLoginButton': { limit: 40, sw: 'RUDI KWENYE LOGIN', en: 'RETURN TO LOGIN' },
  'helpCenter.seriousHelp.label': {
    limit: 60,
    sw: 'TATIZO KUBWA / UNAHITAJI MTU',
    en: 'SERIOUS ISSUE / NEED A PERSON',
  },
  'helpCenter.startPin.instructions': {
    limit: 500,
    sw: 'Support agent atahakiki utambulisho wako na kutengeneza START PIN ya muda. Ukishaipokea, rudi kwenye PIN Login uandike namba yako ya simu na START PIN. Mfumo utakutaka utengeneze PIN yako mpya.',
    en: 'A support agent will verify your identity and create a temporary START PIN. After receiving it, return to PIN Login and enter your phone number and START PIN. The system will require you to create your new PIN.',
  },
  'helpCenter.startPin.nextStepTitle': { limit: 70, sw: 'HATUA INAYOFUATA', en: 'NEXT STEP' },
  'helpCenter.startPin.returnButton': {
    limit: 70,
    sw: 'NINA START PIN — RUDI KWENYE PIN LOGIN',
    en: 'I HAVE A START PIN — RETURN TO PIN LOGIN',
  },
  'helpCenter.ticketSuccess': {
    limit: 260,
    variables: ['ticketNumber'],
    sw: 'Ujumbe wako umetumwa kwa Vumaro Support. Namba ya ticket: {{ticketNumber}}. Tutawasiliana nawe kwa namba uliyoweka.',
    en: 'Your message was sent to Vumaro Support. Ticket number: {{ticketNumber}}. We will contact you using the number provided.',
  },
  'helpCenter.title': { limit: 60, sw: 'TUAMBIE TUKUSAIDIEJE', en: 'TELL US HOW WE CAN HELP' },
} satisfies OperatorTexts;
