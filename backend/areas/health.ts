/*
 * Serves each person's health record and two lists of shop products that go with it. All routes
 * pass through serve, which asks the area's switch on every call. A change takes the body through
 * a rule from rules/health, and changeHealthRecord supplies that rule with the held summary and
 * the time. The record is picked by the account of the token, never by anything in the request.
 * The product lists are read from the shops and come back empty or closed while those are shut.
 */
import type { HealthProfile, HealthSummary, HealthWriteResult, WellnessProduct } from '@/api/health';
import { copyTextsOf } from '@/content/copyCatalogue';
import {
  addPastPeriod,
  beginPregnancy,
  changeProfile,
  endPeriod,
  endPregnancy,
  recordWeight,
  startPeriod,
} from '@/rules/health';
import { CLOSED_HEALTH_LIBRARY, healthBookOf, healthLibraryOf } from '@/rules/healthLibrary';
import { choice, flag, number, text, type Body } from '../core/body';
import { noticesOf, removeNotice } from '../core/notify';
import { Refusal } from '../core/refusal';
import type { Area, Handler, Method, Service } from '../core/service';
import { say } from '../core/words';
import { digitalSettingsOf } from '../shared/shops/digitalTerms';
import { changeHealthRecord, healthRecordsOf, healthSummaryOf } from '../shared/health/healthRecords';
import { planHealthReminders } from '../shared/health/healthReminders';
import { newestFirst, offered, page } from '../shared/shops/productLists';
import { categoriesOf } from '../shared/shops/shopRecords';
import { controlsOf } from '../shared/settingsRecords';

export const health: Area = {
  resume: planHealthReminders,

  install(service) {
    // The route is registered with the health prefix and the user access already set, so a new
    // route made with it cannot miss the switch.
    const serve = <M extends Method, Path extends string>(
      method: M,
      path: Path,
      handler: Handler<'user', M, `/health${Path}`>,
    ) =>
      service.rest(method, `/health${path}`, { access: 'user' }, (call) => {
        // Asked at each call, not at install, so turning the area off works without a restart. It
        // covers deletion too.
        if (!controlsOf(service.store).zuzoRuzavEnabled) {
          throw new Refusal(503, 'HEALTH_DISABLED', SWITCHED_OFF);
        }
        return handler(call);
      });

    // The order of the parameters matters: rules that take only the summary and the time can be
    // passed as they are, while those that need a value from the body are wrapped to read it
    // first.
    type Operation<Result> = (held: HealthSummary, now: number, body: Body) => Result;
    /** Serves a change; whose record it is, the token tells. */
    const record = (
      method: 'POST',
      path: '/cycles/start' | '/cycles/end' | '/cycles/historical' | '/weights',
      operation: Operation<HealthWriteResult>,
    ) =>
      serve(method, path, ({ account, body }) =>
        changeHealthRecord(service, account.id, (held, now) => operation(held, now, body)),
      );
    const change = (
      method: 'POST' | 'PATCH' | 'DELETE',
      path: '/profile' | '/pregnancy',
      operation: Operation<HealthSummary>,
    ) =>
      serve(method, path, ({ account, body }) => {
        // These rules return a bare summary, while changeHealthRecord works with a write result.
        // The wrapper supplies the idempotent field, and only the summary is answered.
        const { summary } = changeHealthRecord(service, account.id, (held, now) => ({
          summary: operation(held, now, body),
          idempotent: false,
        }));
        return { summary };
      });

    serve('GET', '/summary', ({ account }) => ({ summary: healthSummaryOf(service, account.id) }));
    change('PATCH', '/profile', (held, now, body) => changeProfile(held, readProfile(body), now));
    // Passed without a wrapper, so the rule is called with the summary, the time and then the
    // body. A third parameter added to it would receive the body.
    record('POST', '/cycles/start', startPeriod);
    record('POST', '/cycles/end', endPeriod);
    record('POST', '/cycles/historical', (held, now, body) =>
      addPastPeriod(held, text(body, 'startDate'), now),
    );
    record('POST', '/weights', (held, now, body) => recordWeight(held, number(body, 'weightKg'), now));
    change('POST', '/pregnancy', (held, now, body) =>
      beginPregnancy(held, text(body, 'lastPeriodStartDate'), now),
    );
    change('DELETE', '/pregnancy', endPregnancy);
    serve('DELETE', '/data', ({ account: { id } }) => {
      // Removes the whole record, reminder wishes included, so nothing is left to plan new
      // reminders from.
      healthRecordsOf(service).remove(id);
      // What the reminders said tells as much as the record did.
      const reminders = noticesOf(service.store).filter(
        ({ userId, type }) => userId === id && type.startsWith('health_'),
      );
      // The reminders were gathered before the first is removed, so the list is not changed while
      // it is being walked.
      for (const reminder of reminders) removeNotice(service.store, reminder.id);
    });

    serve('GET', '/wellness-products', ({ query }) => ({
      products: wellnessProducts(service, choice(query, 'area', ['fertility', 'weight'])),
    }));
    serve('GET', '/library', (call) => {
      const { topic, limit } = call.query;
      // Either switch closes the library: the one for digital products or the one for the shops.
      if (!digitalSettingsOf(service).featureEnabled || !areShopsOpen(service)) return CLOSED_HEALTH_LIBRARY;
      // A limit that is missing, zero or not a number becomes 24; "2" becomes 2. The topic is
      // handed on as it came.
      return healthLibraryOf(books(service), {
        topic,
        limit: Number(limit) || 24,
        labelOf: (label) => say(call, copyTextsOf(label)),
      });
    });
  },
};

/** Only what is sent changes; the switches of the reminders always come together. */
function readProfile(body: Body): Partial<HealthProfile> {
  const profile: Partial<HealthProfile> = {};
  // The test is whether the field was sent, not whether it has a value, so a null goes on to be
  // checked instead of being skipped.
  if ('heightCm' in body) profile.heightCm = number(body, 'heightCm');
  if ('fertilityMode' in body) {
    profile.fertilityMode = choice(body, 'fertilityMode', ['trying_to_conceive', 'family_planning']);
  }
  if ('weightGoal' in body) {
    profile.weightGoal = choice(body, 'weightGoal', ['lose', 'gain', 'maintain']);
  }
  if ('notificationPreferences' in body) {
    // A null becomes an empty object, so it ends in the refusal of a missing switch and not in a
    // crash. One switch alone is refused too, because all five are read.
    const switches = (body.notificationPreferences ?? {}) as Body;
    profile.notificationPreferences = {
      fertileWindow: flag(switches, 'fertileWindow'),
      ovulation: flag(switches, 'ovulation'),
      expectedPeriod: flag(switches, 'expectedPeriod'),
      pregnancyWeek: flag(switches, 'pregnancyWeek'),
      weightCheckIn: flag(switches, 'weightCheckIn'),
    };
  }
  return profile;
}

const areShopsOpen = ({ store }: Service) => controlsOf(store).vumaroShopsEnabled;

/**
 * Translates the area in the query into the placement stored with a product. A new area needs an
 * entry here and in the choice of the route.
 */
const PLACEMENTS = { fertility: 'fertility_wellness', weight: 'weight_management' } as const;

/** What administrators have placed there and can be ordered now. */
function wellnessProducts(service: Service, area: keyof typeof PLACEMENTS): WellnessProduct[] {
  if (!areShopsOpen(service)) return [];
  // A product without isAvailable counts as available; one without placements is in no area.
  return offered(service)
    .filter(
      ({ isAvailable, healthPromotionPlacements }) =>
        isAvailable !== false && healthPromotionPlacements?.includes(PLACEMENTS[area]),
    )
    .map(({ id, name, description = '', price, imageUrls, shopName = '' }) => ({
      id,
      name,
      description,
      price,
      imageUrl: imageUrls?.[0] ?? null,
      shopName,
    }));
}

/** Shelf after shelf, the newest of each first. */
function books(service: Service) {
  // Read once for all shelves and then divided by category.
  const products = offered(service, 'RETAIL');
  // The filter makes a new array, so sorting it leaves the stored order of the categories alone. A
  // category without isActive is shown.
  return categoriesOf(service)
    .filter(({ isActive }) => isActive !== false)
    .sort((one, other) => one.sortOrder - other.sortOrder)
    .flatMap((category) => {
      const shelf = products.filter(({ categoryId }) => categoryId === category.id);
      // A product that healthBookOf makes no book of becomes an empty list, and flatMap drops it
      // without leaving a gap.
      return page(shelf, {}, 60, newestFirst).products.flatMap(
        (product) => healthBookOf(product, category) ?? [],
      );
    });
}

const SWITCHED_OFF = {
  sw: 'AFYA YANGU haipatikani kwa sasa.',
  en: 'MY HEALTH is currently unavailable.',
  fr: 'MA SANTÉ est actuellement indisponible.',
};
