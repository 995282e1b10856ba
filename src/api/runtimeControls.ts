import { DEFAULT_RUNTIME_CONTROLS, type RuntimeControls } from '@/content/contentConfig';
import { keyValueStore } from '@/platform/keyValueStore';
import { liveDocuments } from '@/platform/liveDocuments';
import { mobileSafeLogger } from '@/platform/logger';
import { asRecord } from '@/rules/records';

const STORAGE_KEY = 'vumaro:content-runtime-controls:v2';
const LONGEST_TEXT = 2000;

/** Fields that take one of a few words; any other word leaves the default. */
const CHOICES: Record<string, readonly string[]> = {
  actionRoute: ['/create', '/activity', '/notifications', '/profile'],
  severity: ['info', 'warning', 'danger'],
};

/** Reads the operators' three documents afresh and keeps them for the next start, if the device can. */
export async function fetchRuntimeControls(): Promise<RuntimeControls> {
  // A document that cannot be read counts as missing: its switches stand at their defaults.
  const read = (id: string) => liveDocuments.get('system_config', id).catch(() => null);
  const [campaign, maintenance, featureFlags] = await Promise.all([
    read('campaign_banner'),
    read('maintenance_notice'),
    read('feature_flags'),
  ]);
  const controls = normalizeRuntimeControls({ campaign, maintenance, featureFlags });
  await keyValueStore
    .set(STORAGE_KEY, JSON.stringify(controls))
    .catch((error: unknown) => mobileSafeLogger.warn('RUNTIME_CONTROLS_WRITE_FAILED', { error }));
  return controls;
}

export async function loadCachedRuntimeControls(): Promise<Readonly<RuntimeControls>> {
  try {
    const stored = await keyValueStore.get(STORAGE_KEY);
    return stored ? normalizeRuntimeControls(JSON.parse(stored)) : DEFAULT_RUNTIME_CONTROLS;
  } catch {
    return DEFAULT_RUNTIME_CONTROLS;
  }
}

/** Operators write these documents by hand, so every field is taken only in the form that screens rely on. */
export function normalizeRuntimeControls(input: unknown): RuntimeControls {
  const given = asRecord(input);
  return {
    campaign: normalized(DEFAULT_RUNTIME_CONTROLS.campaign, given.campaign),
    maintenance: normalized(DEFAULT_RUNTIME_CONTROLS.maintenance, given.maintenance),
    featureFlags: normalized(DEFAULT_RUNTIME_CONTROLS.featureFlags, given.featureFlags),
  };
}

function normalized<Fields extends object>(defaults: Fields, input: unknown): Fields {
  const given = asRecord(input);
  const fields = Object.entries(defaults).map(([name, fallback]) => [
    name,
    accepted(name, given[name], fallback),
  ]);
  return Object.fromEntries(fields) as Fields;
}

function accepted(name: string, value: unknown, fallback: unknown): unknown {
  const isDate = fallback === null;
  if (isDate) return typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : null;
  if (typeof value !== typeof fallback) return fallback;
  if (typeof value !== 'string') return value;
  const choices = CHOICES[name];
  return choices && !choices.includes(value) ? fallback : value.slice(0, LONGEST_TEXT);
}
