/*
 * Builds the record of texts and switches that screens read, in two editions: one from the app's
 * own copy, one from a bundle of operators' texts joined with the runtime controls. Both pass
 * their groups of texts to withTexts, which puts a getter on the record for each name, so no text
 * is fetched until it is read. The default record also sets the type that the second edition must
 * match. Parts that the bundle does not supply are handed over by reference, so both editions can
 * share the same objects.
 */
import type { CmsBundle } from './cmsBundle';
import { cmsText } from './cmsBundle';
import { localizedCopy, type CopyKey } from './localizedCopy';
import type { OperatorTextKey } from './operatorTexts';
import { SHOPS_TEXTS } from './shopsTexts';

/**
 * Passed on whole by contentConfigFromCmsBundle, so these words come from the controls and not
 * from the bundle.
 */
export type CampaignBanner = {
  enabled: boolean;
  badge: string;
  title: string;
  message: string;
  actionLabel: string;
  actionRoute: string;
  /**
   * Null by default, as is the end. Neither is compared with the clock here.
   */
  startsAt: string | null;
  endsAt: string | null;
};

export type MaintenanceNotice = {
  enabled: boolean;
  title: string;
  message: string;
  /**
   * Any string fits the type; the default is "warning". A reader needs a branch for values it does
   * not know.
   */
  severity: string;
  blockApp: boolean;
};

export type RuntimeFeatureFlags = {
  webAppEnabled: boolean;
  livePayments: boolean;
  voiceMessages: boolean;
  attachments: boolean;
  disputes: boolean;
  /**
   * Separate from campaign.enabled, and the two are not combined here: by default this flag is
   * true while the campaign itself is off.
   */
  campaignBanner: boolean;
  maintenanceMode: boolean;
  partnerProgram: boolean;
};

/** What operators switch while the app runs. */
export type RuntimeControls = {
  campaign: CampaignBanner;
  /**
   * Only enabled, severity and blockApp reach a config made from a bundle; title and message are
   * replaced by the bundle's texts.
   */
  maintenance: MaintenanceNotice;
  featureFlags: RuntimeFeatureFlags;
};

/**
 * What screens show before the operators' texts have been read. Every text is looked up when it is read, so the
 * record follows the language; a copy of it keeps the texts of its moment.
 */
export const DEFAULT_CONTENT_CONFIG = {
  dashboard: fromCopy(
    { active: true, announcement: { enabled: false, type: 'info', title: '', message: '' } },
    {
      heroTitle: 'lit.a33325926f',
      heroSubtitle: 'lit.f692ec8a24',
      heroMessage: 'lit.466ca9d0ad',
      ctaTitle: 'lit.7d5e1c3a3d',
    },
  ),
  welcome: fromCopy(
    { active: true },
    {
      title: 'lit.b33877d2ea',
      subtitle: 'lit.1724b9246b',
      message: 'lit.634c92254e',
      ctaLabel: 'lit.2887427ad8',
    },
  ),
  payment: fromCopy(
    {},
    {
      processingTitle: 'lit.adb2ecaf00',
      processingMessage: 'lit.2c8314231f',
      successTitle: 'lit.6950136426',
      successMessage: 'lit.a4171ecce3',
      failedTitle: 'lit.d48084c120',
      failedMessage: 'lit.d6628ae223',
    },
  ),
  dispute: fromCopy(
    {},
    {
      openedTitle: 'lit.65ad97afb4',
      openedMessage: 'lit.4096a37a0f',
      closedTitle: 'lit.546f8cad5d',
      closedMessage: 'lit.288b22414a',
      evidenceHint: 'lit.0c0f8e974d',
    },
  ),
  onboarding: {
    active: false,
    slides: [
      fromCopy({}, { title: 'lit.6699f48f4e', message: 'lit.70c392d0d7' }),
      fromCopy({}, { title: 'lit.6cb82d989e', message: 'lit.1d39ab4cde' }),
      fromCopy({}, { title: 'lit.7359b231b7', message: 'lit.ace1bc2c38' }),
    ],
  },
  // The fields of these two stand, and are stored, in the order of the operators' documents.
  campaign: {
    enabled: false,
    // Written out as a getter because withTexts would add the name behind the plain fields and so
    // change their order.
    get badge() {
      return localizedCopy('lit.d2412fb49e');
    },
    title: '',
    message: '',
    get actionLabel() {
      return localizedCopy('lit.855295b9c2');
    },
    actionRoute: '/create',
    startsAt: null,
    endsAt: null,
  } as Readonly<CampaignBanner>,
  maintenance: {
    enabled: false,
    // Seen only through the defaults: contentConfigFromCmsBundle reads neither this title nor the
    // message below.
    get title() {
      return localizedCopy('lit.532c85d79a');
    },
    get message() {
      return localizedCopy('lit.873c94cce0');
    },
    severity: 'warning',
    blockApp: false,
  } as Readonly<MaintenanceNotice>,
  shops: fromCopy(
    {},
    {
      dashboardButtonLabel: 'lit.e2ce178b1b',
      screenTitle: 'lit.e2ce178b1b',
      disabledDialogTitle: 'lit.3139001db1',
      disabledMessage: 'lit.2c57cd1876',
    },
  ),
  serviceTransaction: fromCopy(
    {},
    {
      typeSelectionTitle: 'lit.a369e3b9cb',
      typeSelectionMessage: 'lit.f56f7fedd5',
      productOptionTitle: 'lit.5084c8c2de',
      productOptionMessage: 'lit.6e7306214e',
      serviceOptionTitle: 'lit.8c5ba26b62',
      serviceOptionMessage: 'lit.3fe78f8d90',
      providerCompletionLabel: 'lit.926ee93a00',
      providerSubmittedTitle: 'lit.315ea931b5',
      providerSubmittedMessage: 'lit.1575d75a6b',
      customerReviewTitle: 'lit.6a618fd801',
      customerReviewMessage: 'lit.219615b815',
      customerAcceptLabel: 'lit.b130113858',
      customerDisputeLabel: 'lit.0c83283db9',
    },
  ),
  featureFlags: {
    webAppEnabled: false,
    livePayments: true,
    voiceMessages: true,
    attachments: true,
    disputes: true,
    campaignBanner: true,
    maintenanceMode: false,
    partnerProgram: true,
  } as Readonly<RuntimeFeatureFlags>,
};

/** The texts and switches that operators steer, as screens read them. */
export type ContentConfig = typeof DEFAULT_CONTENT_CONFIG;

/**
 * These are the same objects as in the default record, so their getters stay live. Spreading them
 * into new objects would fix the texts in the language of that moment.
 */
const { campaign, maintenance, featureFlags } = DEFAULT_CONTENT_CONFIG;
export const DEFAULT_RUNTIME_CONTROLS: Readonly<RuntimeControls> = { campaign, maintenance, featureFlags };

/**
 * Joins one bundle with the controls; without controls, the default switches apply. The result
 * stays tied to the bundle it was given, so a new bundle or new controls need a new call. Example:
 * a built-in bundle for "fr" has no content, so cmsText gives the English text for
 * dashboard.hero.title.
 */
export function contentConfigFromCmsBundle(
  bundle: CmsBundle,
  controls: Readonly<RuntimeControls> = DEFAULT_RUNTIME_CONTROLS,
): ContentConfig {
  // Passes neither variables nor a fallback to cmsText: a placeholder in one of these texts shows
  // as a dash, and a key that the app does not know gives an empty string.
  const fromBundle = <Fields extends object, Name extends string>(
    fields: Fields,
    keys: Record<Name, OperatorTextKey>,
  ) => withTexts(fields, keys, (key) => cmsText(bundle, key));
  // Single fields are picked from dashboard and welcome because withTexts writes into the object
  // it gets, and those two already carry fixed getters under the same names. Onboarding is reused
  // whole, so its slides keep reading the app's own copy.
  const { dashboard, welcome, onboarding } = DEFAULT_CONTENT_CONFIG;

  // The declared return type guards the names: a text of the default record that is left out of a
  // group here fails to compile.
  return {
    dashboard: fromBundle(
      { active: dashboard.active, announcement: dashboard.announcement },
      {
        heroTitle: 'dashboard.hero.title',
        heroSubtitle: 'dashboard.hero.subtitle',
        heroMessage: 'dashboard.hero.message',
        ctaTitle: 'dashboard.mainCta.label',
      },
    ),
    welcome: fromBundle(
      { active: welcome.active },
      {
        title: 'auth.welcome.title',
        subtitle: 'auth.welcome.subtitle',
        message: 'auth.welcome.message',
        ctaLabel: 'auth.welcome.continueButton',
      },
    ),
    payment: fromBundle(
      {},
      {
        processingTitle: 'payment.processing.title',
        processingMessage: 'payment.processing.instructions',
        successTitle: 'payment.success.title',
        successMessage: 'payment.success.message',
        failedTitle: 'payment.failed.title',
        failedMessage: 'payment.failed.message',
      },
    ),
    dispute: fromBundle(
      {},
      {
        openedTitle: 'dispute.opened.title',
        openedMessage: 'dispute.opened.message',
        closedTitle: 'dispute.closed.title',
        closedMessage: 'dispute.closed.message',
        evidenceHint: 'dispute.open.instructions',
      },
    ),
    onboarding,
    campaign: controls.campaign,
    // The notice itself names no language, so its words come from the operators' texts.
    maintenance: fromBundle(
      {
        enabled: controls.maintenance.enabled,
        severity: controls.maintenance.severity,
        blockApp: controls.maintenance.blockApp,
      },
      { title: 'maintenance.title', message: 'maintenance.message' },
    ),
    shops: fromBundle({}, SHOPS_TEXTS),
    serviceTransaction: fromBundle(
      {},
      {
        typeSelectionTitle: 'transaction.typeSelection.title',
        typeSelectionMessage: 'transaction.typeSelection.instructions',
        productOptionTitle: 'transaction.typeSelection.productTitle',
        productOptionMessage: 'transaction.typeSelection.productDescription',
        serviceOptionTitle: 'transaction.typeSelection.serviceTitle',
        serviceOptionMessage: 'transaction.typeSelection.serviceDescription',
        providerCompletionLabel: 'service.provider.completionButton',
        providerSubmittedTitle: 'service.provider.submittedTitle',
        providerSubmittedMessage: 'service.provider.submittedMessage',
        customerReviewTitle: 'service.customer.reviewTitle',
        customerReviewMessage: 'service.customer.reviewMessage',
        customerAcceptLabel: 'service.customer.acceptButton',
        customerDisputeLabel: 'service.customer.disputeButton',
      },
    ),
    featureFlags: controls.featureFlags,
  };
}

/**
 * The fields must be a fresh object, as in the calls above, since it is changed and returned, not
 * copied.
 */
function fromCopy<Fields extends object, Name extends string>(fields: Fields, keys: Record<Name, CopyKey>) {
  return withTexts(fields, keys, localizedCopy);
}

/** The fields, and beside them texts that are looked up at each reading. */
function withTexts<Fields extends object, Name extends string, Key>(
  fields: Fields,
  keys: Record<Name, Key>,
  read: (key: Key) => string,
): Readonly<Fields & Record<Name, string>> {
  // Each round has its own "name", so each getter keeps its own key; one variable shared by the
  // rounds would leave them all reading the last key.
  for (const name in keys) {
    // Without enumerable, spreading or JSON.stringify would pass over the texts. There is no
    // setter and the property is not configurable, so assigning to it throws in a module, and so
    // does defining the same name on this object again.
    Object.defineProperty(fields, name, { enumerable: true, get: () => read(keys[name]) });
  }
  // The cast is needed because the compiler does not follow properties added through
  // defineProperty.
  return fields as Fields & Record<Name, string>;
}
