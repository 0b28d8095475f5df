import { CustomError } from '@korvel/blockchain-link-types';

/** Milliseconds after which a server that says nothing gets company: it may only be slow. */
const PATIENCE = 4000;

type Disposable = { dispose: () => void };

/** Tries the servers in turn and answers the first that can be used; the others are closed again. */
export function connectFirst<T extends Disposable>(
  urls: readonly string[],
  open: (url: string) => Promise<T>,
): Promise<T> {
  if (!urls.length) return Promise.reject(new CustomError('No backend is configured'));
  return new Promise((resolve, reject) => {
    const left = [...urls];
    let running = 0;
    let isFound = false;
    let timer: ReturnType<typeof setTimeout>;

    const tryNext = () => {
      clearTimeout(timer);
      const url = left.shift();
      if (url === undefined || isFound) return;
      running++;
      timer = setTimeout(tryNext, PATIENCE);
      open(url).then(
        (found) => {
          running--;
          if (isFound) return found.dispose();
          isFound = true;
          clearTimeout(timer);
          resolve(found);
        },
        (failure) => {
          running--;
          if (left.length) tryNext();
          else if (!running) {
            clearTimeout(timer);
            reject(failure);
          }
        },
      );
    };
    tryNext();
  });
}
