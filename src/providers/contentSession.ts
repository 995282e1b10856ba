import { getAuthenticatedAccount } from '@/api/accounts';
import {
  clearExplicitCmsLocaleSelection,
  fetchPublishedCmsBundle,
  loadCachedCmsBundle,
  loadCmsLocale,
  loadExplicitCmsLocaleSelection,
  saveCmsLocale,
} from '@/api/content';
import { updatePreferredLanguage } from '@/api/languages';
import { fetchRuntimeControls, loadCachedRuntimeControls } from '@/api/runtimeControls';
import { getBuiltInCmsBundle, isStandIn, type CmsBundle } from '@/content/cmsBundle';
import {
  contentConfigFromCmsBundle,
  DEFAULT_CONTENT_CONFIG,
  DEFAULT_RUNTIME_CONTROLS,
  type ContentConfig,
  type RuntimeControls,
} from '@/content/contentConfig';
import { appLanguageFor, isCmsLocale } from '@/content/locales';
import { setLocalizedCopyLocale, type CopyLanguage } from '@/content/localizedCopy';
import { appLifecycle } from '@/platform/appLifecycle';
import { cloudAuth } from '@/platform/cloudAuth';
import { mobileSafeLogger } from '@/platform/logger';
import { subscribable } from '@/platform/subscribable';

type ContentState = {
  locale: CopyLanguage;
  bundle: CmsBundle;
  controls: Readonly<RuntimeControls>;
  content: ContentConfig;
  /** False until the language of the last run is known: what is shown before that may speak another. */
  restored: boolean;
};

const REFRESH_EVERY_MS = 60_000;
/** How long a switch waits for texts that this device has never had. */
const FIRST_TEXTS_LIMIT_MS = 3_000;

/** The language of the app, and what operators say and switch in it, for one run of the app. */
export class ContentSession {
  private state: ContentState = {
    locale: 'sw',
    bundle: getBuiltInCmsBundle('sw'),
    controls: DEFAULT_RUNTIME_CONTROLS,
    content: DEFAULT_CONTENT_CONFIG,
    restored: false,
  };
  private readonly changes = subscribable();

  /** Moves on with every choice of a language, so that an earlier one can tell it has been overtaken. */
  private epoch = 0;
  private refreshedAt = 0;
  private refreshing: { held: CmsBundle; done: Promise<void> } | null = null;

  readonly subscribe = this.changes.subscribe;
  readonly snapshot = () => this.state;

  /** Restores the language of the last run, and keeps the content fresh until the returned function is called. */
  readonly start = () => {
    const restored = this.restore();
    const stopLifecycle = appLifecycle.onChange((active) => {
      if (active) void this.refreshQuietly();
    });
    const stopSignIn = cloudAuth.onStateChanged(async (user) => {
      await restored;
      // On a slow network the account takes long to answer; a maintenance notice must not wait for it.
      void this.refreshQuietly();
      if (user) await this.agreeWithAccount();
      await this.refreshQuietly();
    });
    const impatient = setInterval(() => {
      if (this.waitsForNews() && appLifecycle.isActive()) void this.refreshQuietly();
    }, REFRESH_EVERY_MS / 2);
    return () => {
      clearInterval(impatient);
      stopLifecycle();
      stopSignIn();
    };
  };

  /** Speaks another language from now on; English in place of one that the app does not speak yet. */
  readonly setLocale = async (requested: string): Promise<void> => {
    const locale = appLanguageFor(requested);
    const epoch = ++this.epoch;
    if (!(await this.speak(locale, epoch, await this.textsFor(locale)))) return;
    // It is spoken already; a device that cannot note it asks the account at the next start.
    await saveCmsLocale(locale).catch((error: unknown) =>
      mobileSafeLogger.warn('CMS_LOCALE_WRITE_FAILED', { error }),
    );
    await this.refreshQuietly();
  };

  /** Asks the service for newer texts and switches, unless that was done a moment ago. */
  readonly refreshContent = async (): Promise<void> => {
    const held = this.state.bundle;
    if (this.refreshing?.held === held) return this.refreshing.done;
    if (Date.now() - this.refreshedAt < REFRESH_EVERY_MS) return;
    const refresh = { held, done: this.refresh(held) };
    this.refreshing = refresh;
    try {
      await refresh.done;
    } finally {
      if (this.refreshing === refresh) this.refreshing = null;
    }
  };

  private async restore() {
    const epoch = this.epoch;
    try {
      const locale = await loadCmsLocale();
      await this.speak(locale, epoch, await loadCachedCmsBundle(locale));
    } finally {
      if (!this.state.restored) {
        this.state = { ...this.state, restored: true };
        this.changes.notify();
      }
    }
  }

  /**
   * The operators' texts of a language, for a switch. The app brings none in French: a moment's patience spares
   * people a screen that speaks two languages.
   */
  private async textsFor(locale: CopyLanguage): Promise<CmsBundle> {
    const cached = await loadCachedCmsBundle(locale);
    if (!isStandIn(cached)) return cached;
    const published = fetchPublishedCmsBundle(cached).catch(() => cached);
    return Promise.race([published, wait(FIRST_TEXTS_LIMIT_MS).then(() => cached)]);
  }

  /** Changes everything that is shown in one step, and only if nobody has chosen again meanwhile. */
  private async speak(locale: CopyLanguage, epoch: number, bundle: CmsBundle): Promise<boolean> {
    const controls = await loadCachedRuntimeControls();
    if (epoch !== this.epoch) return false;
    this.refreshedAt = 0;
    // Whatever renders because of the new state already has to read the new language.
    setLocalizedCopyLocale(locale);
    this.state = { ...this.state, restored: true };
    this.show(locale, bundle, controls);
    return true;
  }

  private async refresh(held: CmsBundle) {
    const [bundle, controls] = await Promise.all([fetchPublishedCmsBundle(held), fetchRuntimeControls()]);
    // The language has changed meanwhile.
    if (held !== this.state.bundle) return;
    this.refreshedAt = Date.now();
    const isNews = bundle !== held || JSON.stringify(controls) !== JSON.stringify(this.state.controls);
    if (isNews) this.show(this.state.locale, bundle, controls);
  }

  private show(locale: CopyLanguage, bundle: CmsBundle, controls: Readonly<RuntimeControls>) {
    const content = contentConfigFromCmsBundle(bundle, controls);
    this.state = { ...this.state, locale, bundle, controls, content };
    this.changes.notify();
  }

  /** Before a maintenance notice, or texts in a foreign language, people can do nothing but wait. */
  private waitsForNews(): boolean {
    const { controls, bundle } = this.state;
    return controls.maintenance.enabled || (isStandIn(bundle) && this.refreshedAt === 0);
  }

  /** What is shown stays as it is, and the next occasion asks again. */
  private refreshQuietly() {
    return this.refreshContent().catch((error: unknown) =>
      mobileSafeLogger.warn('CMS_REFRESH_FAILED', { error }),
    );
  }

  /** A language chosen while signed out goes to the account; without one, the account's language holds. */
  private async agreeWithAccount() {
    const explicitLocale = await loadExplicitCmsLocaleSelection();
    try {
      if (explicitLocale) await this.handOver(explicitLocale);
      else await this.followAccount();
    } catch (error) {
      if (explicitLocale) {
        mobileSafeLogger.warn('CMS_EXPLICIT_ACCOUNT_LOCALE_HANDOFF_FAILED', { error, explicitLocale });
      } else {
        mobileSafeLogger.warn('CMS_ACCOUNT_LOCALE_SYNC_FAILED', { error });
      }
    }
  }

  /** Until the account has taken it, the choice stays stored for the next sign-in. */
  private async handOver(chosen: string) {
    const epoch = this.epoch;
    const { preferredLanguage } = await updatePreferredLanguage(chosen);
    if (preferredLanguage !== chosen) throw new Error('Account language handoff was not accepted.');
    await clearExplicitCmsLocaleSelection(chosen);
    await this.followTo(chosen, epoch);
  }

  private async followAccount() {
    const epoch = this.epoch;
    const { preferredLanguage } = await getAuthenticatedAccount();
    if (isCmsLocale(preferredLanguage)) await this.followTo(preferredLanguage, epoch);
  }

  private async followTo(preferred: string, epoch: number) {
    const isNews = appLanguageFor(preferred) !== this.state.locale;
    if (isNews && epoch === this.epoch) await this.setLocale(preferred);
  }
}

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
