/*
 * Supplies the texts of delivery for its two sides, the agent who carries packages and the seller
 * who picks an agent, plus a notice for when the service is unavailable. Agent texts cover two
 * separate lists, nearby service areas and destinations, each with its own title, help, hint,
 * placeholder and save button. Seller texts cover the match with an agent and a fare that is not
 * yet set. No entry takes a value, so places, amounts and the currency in them are part of the
 * wording.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * Several entries state one rule from two sides and have to change together. fareHelp tells the
 * agent that the seller does not pay directly, and farePendingMessage tells the seller the same
 * and adds that the cost comes out of the earnings. Both area hints promise that commas separate
 * areas and that a tap removes a tag, so they hold only while the input works that way.
 * noMatchingAgentMessage advises another location or destination; noMatchingReassignMessage
 * concerns an existing order and gives no such advice. fareLabel has TZS written in, unlike the
 * labels of the currency area, which take the currency as a value.
 */
export const texts = {
  'delivery.agent.addServiceArea': { limit: 30, sw: 'ONGEZA', en: 'ADD' },
  'delivery.agent.availableJobs': { limit: 70, sw: 'KAZI MPYA', en: 'NEW JOBS' },
  'delivery.agent.dashboardTitle': {
    limit: 60,
    sw: 'Dashibodi ya Delivery Agent',
    en: 'Delivery Agent Dashboard',
  },
  'delivery.agent.destinationsEmpty': {
    limit: 180,
    sw: 'Bado hujaweka destination. Hutaonekana kwa seller mpaka uweke maeneo unayopeleka mizigo.',
    en: 'You have not added a destination yet. Sellers will not see you until you add the areas where you deliver packages.',
  },
  'delivery.agent.destinationsHelp': {
    limit: 180,
    sw: 'Ongeza maeneo ambayo unaweza kupeleka mizigo.',
    en: 'Add the areas where you can deliver packages.',
  },
  'delivery.agent.destinationsHint': {
    limit: 140,
    sw: 'Tenganisha maeneo mengi kwa koma. Gusa tag kuiondoa.',
    en: 'Separate several areas with commas. Tap a tag to remove it.',
  },
  'delivery.agent.destinationsPlaceholder': {
    limit: 100,
    sw: 'Mfano: Mwanza, Geita, Arusha',
    en: 'Example: Mwanza, Geita, Arusha',
  },
  'delivery.agent.destinationsTitle': {
    limit: 70,
    sw: 'Maeneo Unayopeleka Mizigo',
    en: 'Areas Where You Deliver Packages',
  },
  'delivery.agent.fareHelp': {
    limit: 260,
    sw: 'Weka nauli unayotoza kwa route hii. Seller hatakulipa moja kwa moja; malipo yatapitia Vumaro baada ya muamala kukamilika.',
    en: 'Enter the delivery fee you charge for this route. The seller will not pay you directly; payment goes through Vumaro after the transaction is completed.',
  },
  'delivery.agent.fareLabel': { limit: 80, sw: 'Nauli ya Delivery (TZS)', en: 'Delivery Fee (TZS)' },
  'delivery.agent.farePlaceholder': { limit: 60, sw: 'Mfano: 15000', en: 'Example: 15000' },
  'delivery.agent.saveDestinations': { limit: 40, sw: 'HIFADHI DESTINATION', en: 'SAVE DESTINATIONS' },
  'delivery.agent.saveServiceAreas': { limit: 40, sw: 'HIFADHI MAENEO', en: 'SAVE AREAS' },
  'delivery.agent.serviceAreasHelp': {
    limit: 260,
    sw: 'Ongeza maeneo ya karibu unayoweza kufika. Kadri unavyoweka maeneo sahihi, ndivyo nafasi yako ya kuonekana kwa seller inavyoongezeka.',
    en: 'Add nearby areas you can reach. The more accurate areas you add, the better your chance of being seen by sellers.',
  },
  'delivery.agent.serviceAreasHint': {
    limit: 140,
    sw: 'Tenganisha maeneo mengi kwa koma. Gusa tag kuiondoa.',
    en: 'Separate several areas with commas. Tap a tag to remove it.',
  },
  'delivery.agent.serviceAreasPlaceholder': {
    limit: 100,
    sw: 'Mfano: Mbezi, Kibamba, Temboni',
    en: 'Example: Mbezi, Kibamba, Temboni',
  },
  'delivery.agent.serviceAreasTitle': { limit: 70, sw: 'Maeneo Ninayohudumia', en: 'Areas I Serve' },
  'delivery.agent.switchToUser': {
    limit: 50,
    sw: 'SWITCH TO NORMAL USER',
    en: 'SWITCH TO NORMAL USER',
  },
  'delivery.seller.agentDestinationMatchLabel': { limit: 40, sw: 'Anapeleka', en: 'Delivers to' },
  'delivery.seller.agentPickupMatchLabel': { limit: 40, sw: 'Anachukua', en: 'Picks up from' },
  'delivery.seller.fareLabel': { limit: 60, sw: 'Nauli', en: 'Fare' },
  'delivery.seller.farePendingMessage': {
    limit: 280,
    sw: 'Agent ataweka nauli akichukua mzigo. Usimlipe agent moja kwa moja; gharama itakatwa kwenye mapato yako baada ya muamala kukamilika.',
    en: 'The agent will set the fare when picking up the package. Do not pay the agent directly; the cost will be deducted from your earnings after the transaction is completed.',
  },
  'delivery.seller.farePendingTitle': { limit: 100, sw: 'Nauli bado haijawekwa', en: 'Fare not set yet' },
  'delivery.seller.farePendingValue': {
    limit: 100,
    sw: 'Inasubiri agent kuweka nauli',
    en: 'Waiting for the agent to set the fare',
  },
  'delivery.seller.noMatchingAgentMessage': {
    limit: 220,
    sw: 'Hakuna Agent anayepatikana kwa eneo na destination hii kwa sasa. Badili eneo au destination kisha jaribu tena.',
    en: 'No Agent is available for this location and destination right now. Change the location or destination, then try again.',
  },
  'delivery.seller.noMatchingAgentTitle': {
    limit: 100,
    sw: 'Hakuna Agent anayelingana kwa sasa',
    en: 'No matching Agent right now',
  },
  'delivery.seller.noMatchingReassignMessage': {
    limit: 180,
    sw: 'Hakuna Agent mwingine anayehudumia pickup na destination ya oda hii kwa sasa.',
    en: 'No other Agent serves the pickup and destination of this order right now.',
  },
  'delivery.unavailable.message': {
    limit: 220,
    sw: 'Huduma ya delivery haipatikani kwa sasa. Tafadhali jaribu tena baadaye.',
    en: 'The delivery service is unavailable for now. Please try again later.',
  },
  'delivery.unavailable.title': { limit: 60, sw: 'Delivery haipatikani', en: 'Delivery unavailable' },
} satisfies OperatorTexts;
