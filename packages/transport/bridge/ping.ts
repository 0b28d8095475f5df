// Whether a daemon answers, asked from a worker: the browser's console shows a failed request there,
// not among the page's own.
import { createDeferred, createDeferredManager, createLazy } from '@korvel/utils';

const START_TIMEOUT = 5000;

const SCRIPT = `
self.postMessage({ payload: { success: true } });
self.onmessage = async ({ data: { id, payload: { url } } }) => {
  const success = await fetch(url, { method: 'POST' }).then(({ ok }) => ok, () => false);
  self.postMessage({ id, payload: { success } });
};`;

type Reply = { id: number; payload?: { success?: boolean } };

const probes = createDeferredManager<boolean>();

async function startWorker(): Promise<Worker> {
  const url = URL.createObjectURL(new Blob([SCRIPT], { type: 'text/javascript' }));
  const worker = new Worker(url, { type: 'module' });
  const ready = createDeferred();
  const timer = setTimeout(() => ready.reject(new Error('worker_timeout')), START_TIMEOUT);
  worker.onmessage = ({ data }: MessageEvent<Reply>) => {
    if (data.payload?.success) ready.resolve();
  };
  worker.onerror = ({ message }) => ready.reject(new Error(message));
  try {
    await ready.promise;
  } catch (cause) {
    worker.terminate();
    throw cause;
  } finally {
    clearTimeout(timer);
    URL.revokeObjectURL(url);
  }
  worker.onmessage = ({ data: { id, payload } }: MessageEvent<Reply>) => {
    probes.resolve(id, payload?.success === true);
  };
  worker.onerror = ({ message }) => probes.rejectAll(new Error(message));
  return worker;
}

const worker = createLazy(startWorker);

export async function ping(url: string): Promise<boolean> {
  // Phones have no workers: nothing answers there.
  if (process.env.TRANSPORT_BROWSER_PING === 'false' || typeof Worker === 'undefined') return false;
  const running = await worker.getOrInit();
  const { promiseId, promise } = probes.create();
  running.postMessage({ id: promiseId, payload: { url } });
  return promise;
}
