import { DEMO_PANEL_PASSWORD } from './seeds/accounts';
import { startBackend, type Backend, type BackendOptions } from './server';

type Reply = { status: number; body: Record<string, any> }; // eslint-disable-line @typescript-eslint/no-explicit-any

/** The numbers of people whom every seed has. */
export const PHONES = {
  amina: '+255712000001',
  baraka: '+255712000002',
  juma: '+255712000003',
  neema: '+255712000004',
  emmanuel: '+255712000005',
  wanjiru: '+254712000006',
  grace: '+12025550107',
  hamisi: '+255712000011',
  rehema: '+255712000008',
  daudi: '+255712000009',
  zawadi: '+255712000010',
  salma: '+255712000012',
  asha: '+255712000014',
} as const;

export type TestClient = ReturnType<typeof createClient>;

/** A back end of its own for a test, with a client that signs in as the app does. */
export async function startForTest(options: BackendOptions = {}): Promise<Backend & { client: TestClient }> {
  const backend = await startBackend({ port: 0, ...options });
  return { ...backend, client: createClient(backend.url) };
}

export function createClient(url: string) {
  async function call(method: string, path: string, body?: unknown, headers: Record<string, string> = {}) {
    const reply = await fetch(url + path, {
      method,
      headers: { 'Content-Type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return { status: reply.status, body: await reply.json() } as Reply;
  }

  /** All that a collection holds. */
  const records = async (collection: string) =>
    (await call('GET', `/controls/documents/${collection}`)).body.documents;

  /** Signs in with a PIN and then to the cloud; gives the headers that prove it. */
  async function signIn(phone: string, pin = '1234') {
    const device = (await call('POST', '/api/pin-auth/device/bootstrap')).body;
    const login = await call('POST', '/api/pin-auth/login', { ...device, phone, pin });
    return { ...(await openCloud(login.body.customToken)), device };
  }

  /** Signs several people in at once; gives the headers of each under their name. */
  async function signInAll<Name extends keyof typeof PHONES>(names: readonly Name[]) {
    const headers = {} as Record<Name, Record<string, string>>;
    await Promise.all(
      names.map(async (name) => {
        headers[name] = (await signIn(PHONES[name])).headers;
      }),
    );
    return headers;
  }

  /** Opens an administrator's panel; gives the headers that go with its calls. */
  async function openPanel(headers: Record<string, string>) {
    const password = { password: DEMO_PANEL_PASSWORD };
    const { panelToken } = (await call('POST', '/api/admin/panel/unlock', password, headers)).body;
    return { ...headers, 'X-Vumaro-Admin-Panel': panelToken as string };
  }

  async function openCloud(customToken: string) {
    const { body } = await call('POST', '/cloud/auth/sign-in', { customToken });
    return { headers: { Authorization: `Bearer ${body.idToken}` }, cloud: body };
  }

  return { url, call, records, signIn, signInAll, openPanel, openCloud };
}
