/** Which areas exist for people and which entries are shown, as it stands without an answer of the service. */
export const FEATURE_DEFAULTS = {
  /** The health area. */
  zuzoRuzavEnabled: false,
  /** To "tesoka" is to buy under Vumaro's protection: off, nobody can begin or pay a transaction. */
  tesokaEnabled: false,
  employeeManagementEnabled: false,
  vumaroShopsEnabled: false,
  onlineCourseMarketplaceEnabled: false,
  wholesaleMarketplaceEnabled: false,
  tesokaVisible: true,
  zuzoRuzavVisible: true,
  vumaroShopsVisible: true,
  retailMarketplaceVisible: true,
  wholesaleMarketplaceVisible: true,
  onlineCourseMarketplaceVisible: true,
  myTransactionsVisible: true,
  myInformationVisible: true,
  myShopVisible: true,
  reportsVisible: true,
  earningsVisible: true,
  payoutDetailsVisible: true,
  secondaryPhoneVisible: true,
  notificationsVisible: true,
  supportVisible: true,
  partnerProgramVisible: true,
  vumaroDeliveryVisible: true,
  dashboardTesokaHeroVisible: true,
  dashboardTesokaSafetyVisible: true,
  /** These two decide between the dashboard (on) and the profile. */
  zuzoRuzavOnDashboard: false,
  onlineCourseOnDashboard: false,
  vumaroDeliveryEnabled: true,
  partnerProgramEnabled: true,
  digitalProductsEnabled: false,
  notificationsEnabled: true,
  supportEnabled: true,
  disputesEnabled: true,
};

export type FeatureAvailability = Record<keyof typeof FEATURE_DEFAULTS, boolean>;

/** Whether the app shows nothing but its maintenance screen, by the notice and the flags that operators write. */
export const isAppBlocked = (
  notice: { enabled?: unknown; blockApp?: unknown },
  flags: { maintenanceMode?: unknown },
) => notice.enabled === true && (notice.blockApp === true || flags.maintenanceMode === true);

export const isFeatureSwitch = (name: string) => name in FEATURE_DEFAULTS;

/** The way to one's own shop. Until the switches are known, it counts as open. */
export const isOwnShopShown = (switches: FeatureAvailability | null) =>
  switches?.myShopVisible !== false && switches?.vumaroShopsVisible !== false;
