/*
 * Puts the back end together and runs it in one process on two ports: the web server and, beside
 * it, the video host. The parts share one store and one clock, and a single service object carries
 * them to the areas installed on it. The records are then seeded, or loaded from a data file, and
 * the ports open last, so that no request meets half-filled records. Closing starts with the
 * servers, then stops the clock, and ends with the save or the removal of the temporary files.
 */
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { areas } from './areas';
import { AdminPanels } from './core/adminPanels';
import { noteAdminWrite } from './core/auditLog';
import { Clock } from './core/clock';
import { serveCloud } from './core/cloud';
import { addCommonControls, testControls } from './core/controls';
import { Documents } from './core/documents';
import { Files } from './core/files';
import { Identities } from './core/identity';
import { notifier } from './core/notify';
import { answersOnce } from './core/once';
import { Push } from './core/push';
import { restCalls } from './core/rest';
import type { Service } from './core/service';
import { signingKey } from './core/signingKey';
import { StateFile } from './core/stateFile';
import { Store } from './core/store';
import { Tokens } from './core/tokens';
import { Traffic } from './core/traffic';
import { VideoHost } from './core/videoHost';
import { createWeb, outward, serveApp } from './core/web';
import { seed } from './seeds';
import { fillSettings } from './seeds/settings';
import { refuseClosed } from './shared/openServices';

export type BackendOptions = {
  /** 0 takes any free port. */
  port?: number;
  /** This machine only, unless told otherwise. */
  host?: string;
  /** Keeps the records between runs; without it every start is a fresh one. */
  dataFile?: string;
  /** The folder with the app's browser build. */
  webRoot?: string;
};

export type Backend = { url: string; close(): Promise<void> };

const WEB_ROOT = resolve(__dirname, '../dist/web');

/** Starts the whole back end on one port: the app, the REST service, the cloud services, the test controls. */
export async function startBackend({
  port = 4000,
  host = '127.0.0.1',
  dataFile,
  webRoot = WEB_ROOT,
}: BackendOptions = {}): Promise<Backend> {
  // Comes before anything is created, so that a port in use leaves no temporary folder behind.
  await requireFreePort(port, host);
  const folder = dataFile ? `${resolve(dataFile)}.files` : mkdtempSync(join(tmpdir(), 'vumaro-files-'));
  if (dataFile) mkdirSync(dirname(resolve(dataFile)), { recursive: true });

  const clock = new Clock();
  const web = await createWeb(clock);
  const store = new Store();
  const keyFile = dataFile ? `${resolve(dataFile)}.key` : join(tmpdir(), 'vumaro-signing-key');
  const tokens = new Tokens(signingKey(keyFile));
  const identities = new Identities(store, clock, tokens);
  const panels = new AdminPanels(store, clock);
  const push = new Push(store);
  const files = new Files(store, folder, clock);
  const videoHost = new VideoHost(store, files);
  const documents = new Documents(store, clock);
  const traffic = new Traffic(web);

  const service: Service = {
    rest: restCalls(web, identities, panels, {
      // Names the service inside its own initializer. That works because the function reads it
      // when it runs; a call during the construction would fail.
      before: (route, call) => refuseClosed(service, route, call),
      afterAdmin: (route, call, reply) => noteAdminWrite(service, route, call, reply),
    }),
    control: testControls(web),
    once: answersOnce(store),
    notify: notifier(store, clock, push),
    store,
    clock,
    identities,
    panels,
    files,
    push,
    videoHost,
    web,
  };

  // Clears records and files before seeding, so a first start and a reset both begin from nothing.
  const startAnew = () =>
    store.together(() => {
      store.clear();
      files.clear();
      seed(service);
    });

  // The clock restarts before the seeding, so whatever the seeds read from it is the restarted
  // time.
  const reset = () => {
    clock.restart();
    traffic.clear();
    startAnew();
    push.renewTokens();
  };

  serveCloud(web, { store, documents, identities, tokens, files, push }, outward);
  addCommonControls(service, traffic, reset);
  for (const area of areas) area.install(service);
  await serveApp(web, resolve(webRoot));

  const stateFile = dataFile ? new StateFile(resolve(dataFile), store, clock) : null;
  const lastWritten = stateFile?.load() ?? null;
  // Null covers both a start without a data file and a load that found nothing to return.
  if (lastWritten === null) startAnew();
  else {
    fillSettings(service);
    // An area without a resume is passed over; the others get what the load returned.
    areas.forEach((area) => area.resume?.(service, lastWritten));
    // What fell due meanwhile happens before the first write: afterwards it would pass for done.
    await clock.actOnDue();
  }
  stateFile?.follow(web);

  const close = async () => {
    await Promise.all([web.close(), videoHost.close()]);
    clock.stop();
    // Saving waits until both servers have closed. Without a data file, the folder of files was
    // made for this run alone and goes with it.
    if (stateFile) stateFile.save();
    else rmSync(folder, { recursive: true, force: true });
  };

  await web.listen({ port, host });
  const address = web.server.address();
  // With port 0 the system picks the number, so the URL needs the one that was really bound.
  const openPort = address && typeof address === 'object' ? address.port : port;
  // 4000 gives 4001 here, while 0 stays 0: adding one to it would ask for port 1 instead of a free
  // one.
  await videoHost.listen(port && port + 1, host);
  return { url: `http://${['0.0.0.0', '::'].includes(host) ? 'localhost' : host}:${openPort}`, close };
}

/** Says so when another program holds the port: also worth knowing before a long build. */
export async function requireFreePort(port: number, host = '127.0.0.1'): Promise<void> {
  const probe = createServer();
  try {
    // The wait rejects when the server emits an error, which is how a port in use reaches the
    // catch below.
    await once(probe.listen(port, host), 'listening');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    throw new Error(`Port ${port} is in use. Stop what runs there, or choose another port: PORT=${port + 1}`);
  }
  probe.close();
  // The port is free again only after this event, so a caller may listen on it straight away.
  await once(probe, 'close');
}
