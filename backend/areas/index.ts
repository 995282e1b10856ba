import type { Area } from '../core/service';
import { accountAccess } from './accountAccess';
import { accounts } from './accounts';
import { adminCatalogue } from './adminCatalogue';
import { adminPanel } from './adminPanel';
import { adminShops } from './adminShops';
import { adminPartners } from './adminPartners';
import { adminTeam } from './adminTeam';
import { adminUsers } from './adminUsers';
import { agentRegistration } from './agentRegistration';
import { agents } from './agents';
import { aiSupport } from './aiSupport';
import { analytics } from './analytics';
import { businessHandoff } from './businessHandoff';
import { celebrations } from './celebrations';
import { chats } from './chats';
import { content } from './content';
import { courseCreator } from './courseCreator';
import { courseLearning } from './courseLearning';
import { courseModeration } from './courseModeration';
import { courses } from './courses';
import { courseStructure } from './courseStructure';
import { courseVideos } from './courseVideos';
import { deliveries } from './deliveries';
import { digitalProducts } from './digitalProducts';
import { disputes } from './disputes';
import { earnings } from './earnings';
import { health } from './health';
import { languages } from './languages';
import { legalPages } from './legalPages';
import { notifications } from './notifications';
import { partners } from './partners';
import { payments } from './payments';
import { payoutProfiles } from './payoutProfiles';
import { payouts } from './payouts';
import { pinAuth } from './pinAuth';
import { preloginSupport } from './preloginSupport';
import { pricing } from './pricing';
import { publicDemos } from './publicDemos';
import { ratings } from './ratings';
import { recovery } from './recovery';
import { securityEnvironment } from './securityEnvironment';
import { settings } from './settings';
import { shopOwner } from './shopOwner';
import { shopPromotions } from './shopPromotions';
import { shopsContent } from './shopsContent';
import { shops } from './shops';
import { support } from './support';
import { transactions } from './transactions';
import { uploads } from './uploads';
import { userCurrency } from './userCurrency';
import { work } from './work';
import { workPay } from './workPay';
import { workRequests } from './workRequests';

/** Every area of the service. */
export const areas: Area[] = [
  accounts,
  pinAuth,
  businessHandoff,
  adminPanel,
  adminTeam,
  adminUsers,
  securityEnvironment,
  settings,
  userCurrency,
  content,
  languages,
  legalPages,
  uploads,
  pricing,
  courses,
  courseLearning,
  courseModeration,
  publicDemos,
  courseCreator,
  courseStructure,
  courseVideos,
  transactions,
  payments,
  // After a start, this one forgets wrong numbers before the next one sends money on.
  payoutProfiles,
  payouts,
  recovery,
  digitalProducts,
  earnings,
  partners,
  adminPartners,
  deliveries,
  agents,
  agentRegistration,
  ratings,
  notifications,
  disputes,
  shops,
  shopOwner,
  shopPromotions,
  shopsContent,
  adminShops,
  adminCatalogue,
  chats,
  support,
  aiSupport,
  preloginSupport,
  accountAccess,
  celebrations,
  work,
  workRequests,
  workPay,
  analytics,
  health,
];
