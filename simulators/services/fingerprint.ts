import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { answerJson, type Simulator } from '@velto-simulators/loopback';

const TRIES = 5;

export type Touch = 'right' | 'wrong' | 'cancel' | 'code';
type Outcome = 'passed' | 'failed' | 'cancelled' | 'lockedOut';

/**
 * The fingerprint reader that a browser lacks. An app asks "ask" and hears when somebody has touched
 * it; the page at the same address is for touching.
 */
export function createFingerprintReader() {
  let answer: ((outcome: Outcome) => void) | undefined;
  let wrongTouches = 0;

  const reader = {
    /** Whether the phone knows a finger. */
    isReady: true,
    get isAsked() {
      return answer !== undefined;
    },
    touch(touch: Touch) {
      if (!answer) return;
      const isLockedOut = wrongTouches >= TRIES;
      if (touch === 'cancel') return end('cancelled');
      // The phone's own code opens it in any case.
      if (touch === 'code' || (touch === 'right' && !isLockedOut)) {
        wrongTouches = 0;
        return end('passed');
      }
      wrongTouches++;
      if (wrongTouches >= TRIES) end('lockedOut');
    },
  };
  function end(outcome: Outcome) {
    answer?.(outcome);
    answer = undefined;
  }

  const state = () => ({ isReady: reader.isReady, isAsked: reader.isAsked, wrongTouches });
  const simulator: Simulator = {
    async http({ path, query, method }, response) {
      response.setHeader('access-control-allow-origin', '*');
      if (path === '/ask') {
        end('cancelled');
        const outcome = await new Promise<Outcome>((resolve) => {
          answer = resolve;
          // A page that has gone away asks no more.
          response.on('close', () => {
            resolve('cancelled');
            if (answer === resolve) answer = undefined;
          });
        });
        if (!response.writableEnded) answerJson(response, { outcome });
      } else if (path === '/state') answerJson(response, state());
      else if (path === '/touch' && method === 'POST') {
        reader.touch(query.get('with') as Touch);
        answerJson(response, state());
      } else if (path === '/ready' && method === 'POST') {
        reader.isReady = query.get('is') === 'true';
        answerJson(response, state());
      } else {
        const page = await readFile(join(import.meta.dirname, 'fingerprint.html'));
        response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(page);
      }
    },
    close: () => end('cancelled'),
  };
  return Object.assign(reader, { simulator });
}
