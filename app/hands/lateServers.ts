import type { Stage } from '@velto-simulators/stage';
import { createRandom, type Random } from '../testing/random';

/** The app's own files, its device and the links between apps are on the phone. */
const SERVERS =
  /^\/(kestrix|electrum|blockfrost|evm|ripple|solana|stellar|walletconnect|services\/(?!connect|log))\b[^/]*(\/[^/]+)?/;

type Speed = { longest: number; way: 'there' | 'back'; random: Random };

export const hash = (text: string) =>
  [...text].reduce((sum, sign) => (Math.imul(sum, 31) + sign.charCodeAt(0)) | 0, 7);

/** Most are quick. Of the others some take seconds, and some longer than an app waits. */
function chooseSpeed(seed: number): Speed {
  const random = createRandom(seed);
  const longest = random.pick([0, 0, 0, 3000, 10_000, 40_000]);
  return { longest, way: random.pick(['there', 'back']), random };
}

/** Each server has a speed of its own. After a while they are as quick as ever, but for what is on its way. */
export function slowDown(stage: Stage, { seed, lasts }: { seed: number; lasts: number }): void {
  const speeds = new Map<string, Speed>();
  const end = Date.now() + lasts;
  stage.delay((path, way) => {
    const [server] = SERVERS.exec(path) ?? [];
    if (!server || Date.now() > end) return 0;
    const speed = speeds.get(server) ?? chooseSpeed(seed + hash(server));
    speeds.set(server, speed);
    return speed.way === way ? speed.longest * (0.4 + 0.006 * speed.random.int(100)) : 0;
  });
}
