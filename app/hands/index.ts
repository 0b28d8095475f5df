// Lives with hands: somebody uses the built app in a browser, while its servers are slow and much else happens.
//
// A flow is a file beside this one, such as `sending.ts`, and its line in `flows` below. It makes a `Goal`: what its user
// wants once, how often the chain has it, what the device should ask; and a list of places, each with what hands do
// where they see it (`npm run lives -- --hands 1` tells what they see where nothing fits). Questions and alerts that all
// flows share are in `everywhere.ts`, and what can befall people in `mishaps.ts`.

import { deviceFlows } from './device';
import { earning } from './earning';
import type { Want } from './life';
import { sendCoins } from './sending';
import { answerOthers } from './sites';
import { tradeCoins } from './trading';

export { live, planLife } from './life';
export { shorten } from './shorten';

export const flows: Record<string, Want> = {
  send: sendCoins,
  trade: tradeCoins,
  site: answerOthers,
  ...earning,
  ...deviceFlows,
};
