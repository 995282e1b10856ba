/*
 * Ties each call to the type of its answer, wholly at compile time: nothing here runs, and the
 * type-only imports are erased, so taking types from the area modules adds no import cycle at run
 * time. A caller's method and path enter through Reply, FormOf brings them into the form that the
 * list's own keys are given in RepliesByForm, and ReplyTo looks one up in the other. A call that
 * is not found gets an object type whose key is the error message, so the compiler shows it where
 * the answer is used. A new call therefore needs its entry in Replies first.
 */
import type { CmsBundle } from '@/content/cmsBundle';
import type { ShopsContent } from '@/content/shopsTexts';
import type { FeatureAvailability } from '@/rules/featureSwitches';
import type { LaunchMode } from '@/rules/pricing';

import type * as accountAccess from './accountAccess';
import type * as accounts from './accounts';
import type * as adminPanel from './adminPanel';
import type * as adminPartners from './adminPartners';
import type * as adminShops from './adminShops';
import type * as adminTeam from './adminTeam';
import type * as adminUsers from './adminUsers';
import type * as agentRegistration from './agentRegistration';
import type * as aiSupport from './aiSupport';
import type * as analytics from './analytics';
import type * as celebrations from './celebrations';
import type * as chats from './chats';
import type { UploadedAttachment } from './core/attachments';
import type { CursorPagination } from './core/paging';
import type * as courseCreator from './courseCreator';
import type * as courseModeration from './courseModeration';
import type * as courses from './courses';
import type * as deliveries from './deliveries';
import type * as digitalProducts from './digitalProducts';
import type * as disputes from './disputes';
import type * as earnings from './earnings';
import type * as health from './health';
import type * as languages from './languages';
import type * as partners from './partners';
import type * as payments from './payments';
import type * as payoutProfiles from './payoutProfiles';
import type * as pinAuth from './pinAuth';
import type * as publicDemos from './publicDemos';
import type * as recovery from './recovery';
import type * as registeredUsers from './registeredUsers';
import type * as securityEnvironment from './securityEnvironment';
import type * as settings from './settings';
import type * as shops from './shops';
import type * as support from './support';
import type { Transaction } from './transactions';
import type * as trustedDevice from './trustedDevice';
import type * as userCurrency from './userCurrency';
import type * as work from './work';

/**
 * What the service answers to each call, in the order in which people meet the areas. The app's calls take their types
 * from here, and the local back end is held to it. It is a promise: the compiler looks at no answer of another service.
 */
export type Replies = {
  // Signing in
  'POST /pin-auth/device/bootstrap': trustedDevice.TrustedDeviceCredential;
  'POST /phone-aliases/lookup': { exists: boolean; moved?: boolean };
  'POST /phone-aliases/suggestions': { suggestions: accounts.PhoneSuggestion[] };
  'POST /accounts/availability': { available: boolean };
  'POST /accounts/referral-code': accounts.ReferralCheck;
  'POST /pin-auth/register': Done;
  'POST /pin-auth/login': pinAuth.LoginReply;
  'POST /pin-auth/temporary/change': Required<pinAuth.TokenReply>;
  'POST /pin-auth/admin-emergency/complete': { customToken: string } & adminPanel.PanelSession;
  'POST /pin-auth/recovery/complete': { message: string };
  'POST /internal/vumaro-identity/web-handoff/redeem': { customToken: string };
  'GET /accounts/session': accounts.Account;
  'POST /pin-auth/session/activity': Done;
  'POST /pin-auth/reauthenticate': Required<pinAuth.TokenReply>;

  // Languages, texts and switches
  'GET /v1/settings/cms-content/languages': { options: languages.LanguageOption[] };
  'GET /v1/settings/cms-content/bundle': CmsReply;
  'GET /settings/feature-availability': FeatureAvailability;
  'GET /settings/tesoka-status': Pick<FeatureAvailability, 'tesokaEnabled'>;
  'GET /settings/delivery-service-status': Pick<FeatureAvailability, 'vumaroDeliveryEnabled'>;
  'GET /settings/shops-service-status': Pick<FeatureAvailability, 'vumaroShopsEnabled'>;
  'GET /settings/marketplace-feature-status': settings.MarketplaceFeatureStatus;
  'GET /settings/user-currency': { context: userCurrency.UserCurrencyContext };

  // The dashboard
  'GET /settings/celebrations/runtime': celebrations.CelebrationRuntime;
  'POST /settings/celebrations/dashboard-eligibility': celebrations.CelebrationEligibility;
  'POST /settings/celebrations/payment-eligibility/:id': celebrations.CelebrationEligibility;
  'POST /settings/celebrations/events/:id/acknowledge': Done;
  'GET /settings/celebrations/assets/:id': { animation: object; checksum: string };

  // One's own account
  'PATCH /accounts/me/preferences': { preferredLanguage: string };
  'POST /pin-auth/change': Required<pinAuth.TokenReply>;
  'GET /phone-aliases/me': accounts.PhoneAliasStatus;
  'POST /pin-auth/secondary': { message: string };
  'DELETE /phone-aliases/secondary': Done;
  'DELETE /accounts/me': Done;
  'GET /analytics/me/report': analytics.Sent<analytics.UserAnalyticsReport>;

  // Notices
  'POST /notifications/register-token': Done;
  'POST /notifications/remove-token': Done;
  'POST /notifications/read-all': Done;
  'POST /notifications/disputes/:id/read': { readUntil: string };
  'POST /notifications/:id/read': Done;
  'DELETE /notifications': Done;

  // Deals
  'GET /accounts/search': { users: registeredUsers.RegisteredUser[] };
  'GET /accounts/sellers/:id': { user?: registeredUsers.RegisteredUser };
  'POST /transactions': Transaction;
  'GET /transactions/:id': Transaction;
  'POST /transactions/:id/transition': { transaction: Transaction };
  'POST /transactions/:id/service-completion/attachments': UploadedAttachment;
  'POST /transactions/:id/service-completion': Transaction;
  'GET /payments/capabilities': { markets: payments.PaymentMarket[] };
  'POST /payments/quote': payments.PaymentQuote;
  'POST /payments/initiate': Done;
  'POST /payouts/seller/:id/release': { status?: string };
  'GET /payouts/seller/:id/status': { payout: { status?: string } };
  'POST /ratings': Done;
  'GET /ratings/transactions/:id/status': { alreadyRated: boolean };

  // Delivery agents
  'GET /deliveries/agents': { agents: deliveries.DeliveryAgent[] };
  'POST /deliveries': DeliveryReply;
  'GET /deliveries/:id': DeliveryReply;
  'POST /deliveries/:id/reassign': DeliveryReply;
  'POST /deliveries/:id/pickup-authorization': DeliveryReply;
  'POST /deliveries/:id/pickup': DeliveryReply;
  'GET /deliveries/mine': { deliveries: deliveries.AssistedDelivery[]; historyNextCursor: string | null };
  'GET /deliveries/me': AgentReply;
  'PATCH /deliveries/me/availability': AgentReply;
  'PATCH /deliveries/me/service-areas': AgentReply;
  'PATCH /deliveries/me/delivery-destinations': AgentReply;

  // Disputes
  'POST /disputes': { dispute: disputes.Dispute };
  'GET /disputes': { disputes: disputes.Dispute[]; pagination: CursorPagination };
  'GET /disputes/:id': { dispute: disputes.Dispute };
  'GET /disputes/:id/messages': { messages: disputes.DisputeMessage[] };
  'POST /disputes/:id/messages': { message: disputes.DisputeMessage };
  'POST /disputes/:id/attachments': UploadedAttachment;
  'POST /disputes/:id/decision': Done;

  // Chats
  'GET /chats/inbox': { conversations: chats.ChatConversation[] };
  'POST /chats/product-enquiries/open': ConversationReply;
  'GET /chats/product-enquiries/:id': ConversationReply;
  'GET /chats/product-enquiries/:id/messages': chats.ChatMessagePage;
  'POST /chats/product-enquiries/:id/messages': chats.ChatSendResult;
  'POST /chats/product-enquiries/:id/read': Done;
  'POST /chats/transactions/:id/open': ConversationReply;
  'GET /chats/transactions/:id': ConversationReply;
  'GET /chats/transactions/:id/messages': chats.ChatMessagePage;
  'POST /chats/transactions/:id/messages': chats.ChatSendResult;
  'POST /chats/transactions/:id/read': Done;

  // Shops
  'GET /shops/content': { content: ShopsContent };
  'GET /shops/settings': shops.ShopSettings;
  'GET /shops/categories': { categories: shops.ShopCategory[] };
  'GET /shops/categories/:id/subcategories': { subcategories: shops.ShopSubcategory[] };
  'GET /shops/categories/:id/products': ProductsReply;
  'GET /shops/catalog/products': ProductsReply;
  'GET /shops/recommendations': shops.ShopRecommendations;
  'GET /shops/products/:id': shops.ShopProductDetails;
  'POST /shops/products/:id/public-link': { url: string };
  'GET /shops/public-link/:ref': { productId: string };
  'GET /shops/profile/:id': shops.PublicShopProfile;
  'POST /shops/metrics': Done;
  'GET /digital-products/purchases/:id': { entitlement: digitalProducts.DigitalEntitlement };
  'POST /digital-products/purchases/:id/access': digitalProducts.DigitalAccessGrant;
  'POST /digital-products/purchases/:id/confirm': { transaction: Transaction };

  // One's own shop
  'GET /shops/applications/mine': { applications: shops.ShopApplication[] };
  'POST /shops/applications': { application: shops.ShopApplication };
  'GET /shops/owner/summary': shops.MyShopSummary;
  'PATCH /shops/owner/shop': { shop: shops.Shop };
  'GET /shops/owner/products': ProductsReply;
  'POST /shops/owner/products': { product: shops.ShopProduct };
  'PATCH /shops/owner/products/:id': { product: shops.ShopProduct };
  'DELETE /shops/owner/products/:id': Done;
  'POST /shops/owner/products/:id/promote': { transaction: Transaction };
  'POST /shops/owner/assets/:kind/:id': StoredPicture;
  'POST /shops/owner/assets/:kind/:id/cleanup': Done;
  'POST /shops/owner/business-link-authorization': shops.ShopBusinessLinkAuthorization;
  'GET /digital-products/settings': digitalProducts.DigitalProductSettings;
  'POST /digital-products/owner/products/:id/file': Done;
  'POST /digital-products/owner/products/:id/private-link-version': Done;
  'POST /digital-products/owner/products/:id/codes': Done;
  'GET /digital-products/owner/products/:id/stats': digitalProducts.DigitalProductStats;

  // Courses
  'GET /courses/categories': { categories: shops.ShopCategory[] };
  'GET /courses/category-overview': courses.CourseCategoryOverview;
  'GET /courses/market': courses.CourseMarketPage;
  'GET /courses/uncategorized': courses.CourseMarketPage;
  'GET /courses/mine': { courses: courses.CourseSummary[] };
  'GET /courses/tutors/:id': courses.TutorProfile;
  'GET /courses/public-link/:ref': { courseId: string };
  'POST /courses/:id/public-link': { url: string };
  'GET /courses/:id': courses.CourseDetails;
  'GET /courses/:id/reviews': courses.CourseReviewsPage;
  'GET /courses/:id/review-status': courses.CourseReviewStatus;
  'POST /courses/:id/reviews': Done;
  'POST /courses/:id/lessons/:lesson/playback': courses.CoursePlaybackGrant;
  'GET /courses/:id/lessons/:lesson/learning': courses.CourseLearningContent;
  'POST /courses/:id/lessons/:lesson/resources/:resource/download': { url: string };
  'POST /courses/:id/lessons/:lesson/quiz/submit': courses.CourseQuizResult;
  'POST /courses/:id/progress': { progress: courses.CourseProgress };
  'GET /courses/:id/certificate': { issued: boolean };
  'POST /courses/:id/certificate/issue': Done;
  'POST /courses/:id/certificate/download': { url: string };

  // Demonstrations, without an account
  'GET /public-demos/course': { courseId: string };
  'POST /public-demos/book/access': publicDemos.PublicBookDemoAccess;
  'POST /courses/public-demo/:id/session': publicDemos.PublicCourseDemo & { sessionToken: string };
  'GET /courses/public-demo/:id/session': publicDemos.PublicCourseDemo;
  'POST /courses/public-demo/:id/lessons/:lesson/playback': courses.CoursePlaybackGrant;
  'GET /courses/public-demo/:id/lessons/:lesson/learning': publicDemos.PublicDemoContent;
  'POST /courses/public-demo/:id/lessons/:lesson/resources/:resource/download': { url: string };
  'POST /courses/public-demo/:id/lessons/:lesson/quiz/submit': publicDemos.PublicDemoQuizResult;
  'POST /courses/public-demo/:id/progress': { progress: publicDemos.PublicDemoProgress };
  'POST /courses/public-demo/:id/certificate/issue': publicDemos.PublicDemoCertificate;
  'POST /courses/public-demo/:id/certificate/download': { url: string };

  // One's own courses
  'GET /courses/creator': { courses: courseCreator.CreatorCourseListItem[] };
  'POST /courses/creator': CreatorCourseReply;
  'GET /courses/creator/profile': { tutor: courseCreator.CreatorTutorProfile };
  'PATCH /courses/creator/profile': { tutor: courseCreator.CreatorTutorProfile };
  'POST /courses/creator/profile/certificate-signature': { signature: courseCreator.TutorSignature };
  'GET /courses/creator/:id': courseCreator.CreatorCourse;
  'PATCH /courses/creator/:id': CreatorCourseReply;
  'DELETE /courses/creator/:id': Done;
  'POST /courses/creator/:id/publish': CreatorCourseReply;
  'POST /courses/creator/:id/unpublish': CreatorCourseReply;
  'PATCH /courses/creator/:id/certificate': CertificateReply;
  'POST /courses/creator/:id/certificate/template': CertificateReply;
  'POST /courses/creator/:id/modules': ModuleReply;
  'POST /courses/creator/:id/modules/reorder': Done;
  'PATCH /courses/creator/:id/modules/:module': ModuleReply;
  'DELETE /courses/creator/:id/modules/:module': Done;
  'POST /courses/creator/:id/modules/:module/lessons': LessonReply;
  'POST /courses/creator/:id/modules/:module/lessons/reorder': Done;
  'PATCH /courses/creator/:id/lessons/:lesson': LessonReply;
  'DELETE /courses/creator/:id/lessons/:lesson': Done;
  'PATCH /courses/creator/:id/lessons/:lesson/notes': Done;
  'POST /courses/creator/:id/lessons/:lesson/resources': Done;
  'DELETE /courses/creator/:id/lessons/:lesson/resources/:resource': Done;
  'PUT /courses/creator/:id/lessons/:lesson/quiz': Done;
  'DELETE /courses/creator/:id/lessons/:lesson/quiz': Done;
  'POST /courses/creator/:id/lessons/:lesson/video/upload': courseCreator.CourseVideoUploadAuthorization;
  'POST /courses/creator/:id/lessons/:lesson/video/reconcile': courseCreator.CourseVideoReconcileResult;
  'POST /courses/creator/:id/lessons/:lesson/video/reset': { reset: boolean; retryAllowed: boolean };

  // Health
  'GET /health/summary': SummaryReply;
  'PATCH /health/profile': SummaryReply;
  'POST /health/cycles/start': health.HealthWriteResult;
  'POST /health/cycles/end': health.HealthWriteResult;
  'POST /health/cycles/historical': health.HealthWriteResult;
  'POST /health/weights': health.HealthWriteResult;
  'POST /health/pregnancy': SummaryReply;
  'DELETE /health/pregnancy': SummaryReply;
  'DELETE /health/data': Done;
  'GET /health/wellness-products': { products: health.WellnessProduct[] };
  'GET /health/library': health.HealthLibrary;

  // Earnings and payouts
  'GET /earnings/me': { streams: earnings.EarningStreams };
  'GET /seller-earnings/me': earnings.SellerEarningsOverview;
  'POST /seller-earnings/withdrawals': earnings.WithdrawalReply;
  'GET /agent-earnings/me': earnings.AgentEarningsOverview;
  'POST /agent-earnings/withdrawals': earnings.WithdrawalReply;
  'GET /payout-profiles/me': payoutProfiles.PayoutProfile | null;
  'PUT /payout-profiles/me': payoutProfiles.PayoutProfile;
  'GET /partners/me': partners.PartnerDashboard;
  'POST /partners/withdrawals': earnings.WithdrawalReply;
  'POST /partners/attribute': Done;

  // Registration agents
  'GET /agent-registration/me/summary': agentRegistration.RegistrationAgentSummary;
  'POST /agent-registration/mvp': agentRegistration.AgentRegistrationResult;
  'POST /agent-registration/business': agentRegistration.AgentRegistrationResult;

  // Employees
  'GET /hr/me/status': work.EmployeeStatus;
  'GET /hr/me/today': work.EmployeeToday;
  'POST /hr/me/check-in': Done;
  'POST /hr/me/check-out': Done;
  'POST /hr/me/daily-report': Done;
  'PATCH /hr/me/tasks/:id': Done;
  'GET /hr/me/performance': { score: number | null };
  'GET /hr/me/team': { team: work.EmployeeTeamMember[] };
  'GET /hr/me/team/:id/today': { tasks: work.EmployeeTask[] };
  'POST /hr/admin/tasks/:user/:id/review': Done;
  'GET /hr/me/earnings': work.EmployeeEarnings;
  'GET /hr/me/payroll': { payroll: work.EmployeePayrollEntry[] };
  'GET /hr/me/targets': { targets: work.EmployeeTarget[] };
  'GET /hr/me/requests': { requests: work.EmployeeRequest[] };
  'POST /hr/me/requests': Done;
  'POST /hr/me/requests/:id/decision': Done;
  'GET /hr/me/overtime': { overtime: work.EmployeeOvertimeRequest[] };
  'POST /hr/me/overtime': Done;

  // Help
  'GET /ai-support/status': { available: boolean };
  'POST /ai-support/message': aiSupport.AiSupportReply;
  'POST /ai-support/public/message': aiSupport.AiSupportReply;
  'GET /support/cases': support.SupportCasePage;
  'POST /support/cases': support.SupportCase;
  'GET /support/doctor/cases': support.SupportCasePage;
  'POST /support/doctor/cases': support.SupportCase;
  'GET /support/cases/:id/messages': { case: support.SupportCase; messages: support.SupportCaseMessage[] };
  'POST /support/cases/:id/messages': Done;
  'POST /support/cases/:id/attachments': UploadedAttachment;
  'POST /support/cases/:id/close': Done;
  'POST /support/public/cases': { ticketNumber: string; screenshotUploadToken?: string };
  'POST /support/public/cases/:ticketNumber/screenshot': Done;

  // Administrators: the panel and its team
  'GET /admin/panel/status': adminPanel.AdminPanelStatus;
  'POST /admin/panel/bootstrap': adminPanel.PanelSession;
  'POST /admin/panel/unlock': adminPanel.PanelSession;
  'POST /admin/panel/refresh': Pick<adminPanel.PanelSession, 'expiresAt'>;
  'POST /admin/panel/lock': Done;
  'POST /admin/mfa/verify': { stepUpToken: string };
  'GET /admin/roles': adminTeam.AdminTeam;
  'POST /admin/roles': Done;
  'PATCH /admin/roles/:uid': Done;
  'DELETE /admin/roles/:uid': Done;
  'PATCH /admin/roles/:uid/password': { currentPanelSessionRevoked: boolean };
  'POST /admin/roles/:uid/super-admin-promotion/request': { eligibleAt: string };
  'POST /admin/roles/:uid/super-admin-promotion/cancel': Done;
  'POST /admin/roles/:uid/super-admin-promotion/activate': Done;
  'POST /admin/roles/:uid/super-admin/demote': Done;
  'POST /admin/roles/:uid/super-admin/remove': Done;
  'GET /admin/audit-logs': { logs: adminTeam.AuditLogEntry[] };

  // Administrators: people and their requests
  'GET /accounts/admin/users': { users: adminUsers.AdminUser[]; pagination: CursorPagination };
  'PATCH /accounts/admin/users/:id/activity-controls': { user: adminUsers.AdminUser };
  'GET /support/prelogin/cases': support.SupportCasePage<support.PreloginSupportCase>;
  'GET /support/prelogin/cases/:id': { case: support.PreloginSupportCase };
  'PATCH /support/prelogin/cases/:id': { case: support.PreloginSupportCase };
  'POST /phone-aliases/admin/recovery/:ticketNumber/review': Done;
  'POST /phone-aliases/admin/start-key/:ticketNumber/issue': accountAccess.StartKeyIssueReply;
  'GET /deliveries/admin/agents': { agents: deliveries.DeliveryAgent[] };
  'POST /deliveries/admin/agents': AgentReply;
  'PATCH /deliveries/admin/agents/:id': AgentReply;
  'DELETE /deliveries/admin/agents/:id': Done;
  'GET /deliveries/admin/all': { deliveries: deliveries.AssistedDelivery[]; pagination: CursorPagination };
  'GET /agent-registration/admin/agents': { agents: agentRegistration.RegistrationAgent[] };
  'POST /agent-registration/admin/agents': { agent: agentRegistration.RegistrationAgent };
  'PATCH /agent-registration/admin/agents/:id': { agent: agentRegistration.RegistrationAgent };
  'DELETE /agent-registration/admin/agents/:id': Done;

  // Administrators: deals and their money
  'GET /analytics/admin/report': analytics.Sent<analytics.AdminAnalyticsReport>;
  'GET /transactions/admin': { transactions: Transaction[]; pagination: CursorPagination };
  'GET /recovery/attention': { items: recovery.RecoveryAttentionItem[] };
  'GET /recovery/transactions/:id/timeline': recovery.RecoveryTimeline;
  'POST /recovery/transactions/:id/action': Done;
  'GET /seller-earnings/admin': earnings.PayoutAdminOverview;
  'POST /seller-earnings/admin/withdrawals/:id/approve': earnings.ApprovalReply;
  'POST /seller-earnings/admin/withdrawals/:id/reject': Done;
  'GET /agent-earnings/admin': earnings.PayoutAdminOverview;
  'POST /agent-earnings/admin/withdrawals/:id/approve': earnings.ApprovalReply;
  'POST /agent-earnings/admin/withdrawals/:id/reject': Done;
  'POST /agent-earnings/admin/earnings/:id/release': Done;
  'GET /admin/partners': adminPartners.PartnerAdminOverview;
  'PATCH /admin/partners/:id/status': Done;
  'PATCH /admin/partners/:id/referral-code': Done;
  'POST /admin/partners/commission-policies/drafts': Done;
  'POST /admin/partners/commission-policies/:id/publish': Done;
  'POST /admin/partners/commissions/:id/reverse': Done;

  // Administrators: shops and courses
  'GET /shops/admin/metrics': { counts: adminShops.ShopMetricCounts };
  'GET /shops/admin/content': { content: ShopsContent };
  'PATCH /shops/admin/content': { content: ShopsContent };
  'GET /shops/admin/applications': { applications: adminShops.AdminShopApplication[] };
  'PATCH /shops/admin/applications/:id': Done;
  'GET /shops/admin/categories': { categories: shops.ShopCategory[] };
  'POST /shops/admin/categories': { category: shops.ShopCategory };
  'PATCH /shops/admin/categories/:id': { category: shops.ShopCategory };
  'GET /shops/admin/subcategories': { subcategories: shops.ShopSubcategory[] };
  'POST /shops/admin/subcategories': { subcategory: shops.ShopSubcategory };
  'PATCH /shops/admin/subcategories/:id': { subcategory: shops.ShopSubcategory };
  'GET /shops/admin/shops': { shops: shops.Shop[]; pagination: CursorPagination };
  'POST /shops/admin/shops': { shop: shops.Shop };
  'PATCH /shops/admin/shops/:id': { shop: shops.Shop };
  'DELETE /shops/admin/shops/:id': { message: string };
  'POST /shops/admin/shops/:id/transfer-owner': { shop: shops.Shop; transferredProducts: number };
  'GET /shops/admin/shops/:id/policy-history': { actions: adminShops.ShopPolicyAction[] };
  'GET /shops/admin/products': { products: shops.ShopProduct[]; pagination: CursorPagination };
  'POST /shops/admin/products': { product: shops.ShopProduct };
  'PATCH /shops/admin/products/:id': { product: shops.ShopProduct };
  'DELETE /shops/admin/products/:id': { message: string };
  'POST /shops/admin/assets/:kind/:id': StoredPicture;
  'GET /courses/admin': { courses: courseModeration.AdminCourseListItem[]; pagination: CursorPagination };
  'GET /courses/admin/:id/review': courseModeration.CourseModerationReview;
  'GET /courses/admin/:id/lessons/:lesson/learning': courseModeration.CourseLessonReview;
  'POST /courses/admin/:id/lessons/:lesson/playback': courses.CoursePlaybackGrant;
  'POST /courses/admin/:id/lessons/:lesson/resources/:resource/download': { url: string };
  'POST /courses/admin/:id/ai-rescan': Done;
  'POST /courses/admin/:id/:act': Done; // clear, restore, suspend, quarantine, remove or unpublish

  // Administrators: switches and settings
  'GET /settings/health': settings.SystemHealth;
  'GET /settings/launch-mode': { launchMode: LaunchMode };
  'PATCH /settings/launch-mode': { launchMode: LaunchMode };
  'GET /settings/service-controls': { controls: settings.ServiceControls };
  'PATCH /settings/service-controls': { controls: settings.ServiceControls };
  'GET /settings/seller-payout-controls': { controls: settings.SellerPayoutControls };
  'PATCH /settings/seller-payout-controls': { controls: settings.SellerPayoutControls };
  'GET /settings/agent-payout-controls': { controls: settings.AgentPayoutControls };
  'PATCH /settings/agent-payout-controls': { controls: settings.AgentPayoutControls };
  'GET /settings/payment-provider-controls': settings.PaymentProviderControls;
  'PATCH /settings/payment-provider-controls': settings.PaymentProviderControls;
  'GET /settings/data-retention': { retention: settings.DataRetentionSettings };
  'PATCH /settings/data-retention': { retention: settings.DataRetentionSettings };
  'POST /settings/data-retention/run': settings.DataRetentionRunResult;
  'GET /security-environment/admin': securityEnvironment.SecurityEnvironmentStatus;
  'POST /security-environment/admin/preflight': Done;
  'POST /security-environment/admin/activate': Done;
  'POST /security-environment/admin/downgrade/request': Done;
  'POST /security-environment/admin/downgrade/approve': Done;
  'POST /security-environment/admin/emergency/activate': Done;
  'POST /security-environment/admin/emergency/end': Done;
};

/** Nobody reads it, so the compiler does not look in the app whether such a call is listed: in the back end it does. */
type Done = unknown;

/**
 * One of two answers: a whole bundle, or only the word that nothing has changed. The optional
 * undefined on the bundle's side lets a reader test notModified on either answer, and the test
 * tells them apart: where it is true there are no texts in the reply, and where it is not the
 * compiler knows the bundle is there. So test it before reading a text, and keep the texts already
 * held when it is true. Dropping the optional field could make that very test a compile error.
 */
type CmsReply = (CmsBundle & { notModified?: undefined }) | { notModified: true };
/**
 * One page of products, shared by a category's products, the catalog and the owner's own list. A
 * missing nextCursor is part of the contract, so a reader must allow for undefined before asking
 * for another page. Other lists mark this differently: '/deliveries/mine' writes null in
 * historyNextCursor, and the administrators' product list carries a CursorPagination in place of a
 * bare cursor. Code that pages through one kind therefore cannot be pointed at another unchanged,
 * although all of them hold ShopProduct or delivery rows in a plain array.
 */
type ProductsReply = { products: shops.ShopProduct[]; nextCursor?: string };
/**
 * The wrapper around a single delivery, the same whether it is created, read, reassigned,
 * authorised for pickup or picked up. Because the steps that change a delivery answer with the
 * delivery itself, a caller can take the new state from the reply and needs no second read. The
 * lists do not use this wrapper: '/deliveries/mine' and '/deliveries/admin/all' hold their
 * AssistedDelivery rows directly in an array. A field added here would be promised by all five
 * calls at once, so one that belongs to a single step should be written at that step's entry.
 */
type DeliveryReply = { delivery: deliveries.AssistedDelivery };
/**
 * A delivery agent, as the agent's own calls under '/deliveries/me' and the administrators' create
 * and change calls return it. The registration agents have replies of the same outward shape, also
 * with the key 'agent', but theirs holds a RegistrationAgent and is written out at each entry. The
 * two must not be merged for looking alike: an agent who carries goods and one who registers
 * people are different records, and a change to either type would then reach the calls of the
 * other.
 */
type AgentReply = { agent: deliveries.DeliveryAgent };
/**
 * One conversation, whether it hangs on a product enquiry or on a transaction, and whether it is
 * opened or only read. Both kinds answer alike, so one piece of code can treat them the same once
 * the path has been chosen. Messages are not in this wrapper: they come by the separate
 * '/messages' calls as a ChatMessagePage. The inbox uses the plural key 'conversations' with an
 * array, so code written for this reply finds nothing under 'conversation' there.
 */
type ConversationReply = { conversation: chats.ChatConversation };
/**
 * The health summary under one key, given both when it is read and when the profile or the
 * pregnancy is changed, including when the pregnancy is deleted. A caller can thus replace the
 * summary it holds with the one in the reply. That does not go for the other writes: cycles and
 * weights answer with a HealthWriteResult, and the reply to deleting all health data is typed as
 * unknown, so nothing can be read from it without a check.
 */
type SummaryReply = { summary: health.HealthSummary };
/**
 * Where an uploaded shop picture has been put, for owners and administrators alike. It holds both
 * the address and the storage path, which are separate strings and must not be exchanged for each
 * other. The entries for it end in ':kind/:id', and both parts match only a segment that the
 * compiler knows as a plain string. A kind typed as a fixed word such as 'logo' would keep that
 * word in the form and find no entry. Attachments to chats, disputes and cases are not described
 * by this type but by UploadedAttachment or by their own entries.
 */
type StoredPicture = { url: string; path: string; size: number };
/**
 * The answer to creating, changing, publishing or unpublishing a course: only the 'course' part of
 * a CreatorCourse. Whoever needs the full CreatorCourse takes it from 'GET /courses/creator/:id',
 * and must not put this reply in its place, since the compiler vouches for nothing beyond that one
 * key. Being picked from CreatorCourse instead of written anew, it follows each change to the
 * part, and renaming 'course' there fails to compile here, which keeps the short and the full
 * answer in step.
 */
type CreatorCourseReply = Pick<courseCreator.CreatorCourse, 'course'>;
/**
 * The certificate settings of a course as its creator edits them, returned both by the change of
 * settings and by the upload of a template, so either reply can refresh the same form. The
 * learner's call 'GET /courses/:id/certificate' looks close to it but answers something else,
 * namely whether a certificate has been issued. The paths stay apart because 'creator' is a fixed
 * word in one and the id stands right after '/courses/' in the other.
 */
type CertificateReply = { certificate: courseCreator.CourseCertificateSettings };
/**
 * What comes back when a module is added or renamed: its id and title, and no lessons. A caller
 * that holds the course should therefore merge these two fields into the module it has; putting
 * the reply in the module's place would lose whatever else it carried. For a new module the id
 * matters most, since the paths for changing it, deleting it and adding lessons to it all contain
 * that id. Reordering and deleting answer nothing that can be relied on.
 */
type ModuleReply = { module: Pick<courseCreator.CreatorModule, 'id' | 'title'> };
/**
 * The id and title of a lesson after it is added or changed, with the same limit as for modules:
 * merge it, do not replace the lesson by it. The two calls differ in their paths. A lesson is
 * created beneath its module, at '/modules/:module/lessons', but changed at '/lessons/:lesson'
 * directly under the course, without the module. Notes, resources, quiz and video have calls of
 * their own, so this reply says nothing about them, and a caller must not read their absence as
 * their removal.
 */
type LessonReply = { lesson: Pick<courseCreator.CreatorLesson, 'id' | 'title'> };

/**
 * What the service answers to one call: `Reply<'GET', '/transactions/:id'>` is a `Transaction`.
 *
 * The list writes ':id' where the app's paths hold an id, which is any string to the compiler. So both are brought into
 * one form, 'GET /transactions/:', and the answer is looked up by that. In these types, `A extends B ? C : D` reads "if A
 * has the form of B, then C, else D", and `infer Rest` gives a part of that form a name.
 */
export type Reply<Method extends string, Path extends string> = ReplyTo<FormOf<`${Method} ${Path}`>>;

/**
 * Looks first in the list, then explains a miss. 'GET /nowhere' has a slash after the blank, so it
 * gives the message that the list lacks it. A path typed as a mere string leaves a form with no
 * visible slash, 'GET ' and then any string, and gets the advice to write 'as const'. The misses
 * are object types on purpose of use: 'never' would fit wherever it was assigned and so hide the
 * error. For a union of paths each member is looked up by itself, and the answer is the union of
 * their replies.
 */
type ReplyTo<Form extends string> = Form extends keyof RepliesByForm
  ? RepliesByForm[Form]
  : Form extends `${string} /${string}`
    ? { 'src/api/replies.ts does not list': Form }
    : { 'The path was made of parts: write `as const` behind it': Form };

/**
 * The list again, with its keys in the common form: 'GET /courses/:id/lessons/:lesson/learning'
 * becomes 'GET /courses/:/lessons/:/learning'. The names after the colons vanish, so they serve
 * readers only and may differ from the app's. Two entries that differ in nothing but such names
 * would fall on one key, and its answer would become the union of both. Fixed words stay, which
 * keeps 'GET /courses/mine' apart from 'GET /courses/:'. The order of the entries therefore has no
 * effect on which one is found.
 */
type RepliesByForm = { [Call in keyof Replies as FormOf<Call>]: Replies[Call] };

/** Leaves out the query, goes from slash to slash, and puts a colon in place of each ':id' and each unknown string. */
type FormOf<Call extends string> = Call extends `${infer Address}?${string}`
  ? FormOf<Address>
  : Call extends `${infer First}/${infer Rest}`
    ? `${FormOf<First>}/${FormOf<Rest>}`
    : Call extends `:${string}`
      ? ':'
      : string extends Call
        ? ':'
        : Call;
