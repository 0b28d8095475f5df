// What may turn up on any way: questions, alerts, the lock, another app's request.
import type { Place } from './goal';
import { typePin } from './pin';

export const everywhere: readonly Place[] = [
  { at: '@biometrics/overlay', act: (hands) => hands.touchReader() },
  { at: '@device-authorization/pin-keypad', act: (hands) => typePin(hands) },
  { at: '@device/pin-image', act: (hands) => typePin(hands) },
  {
    at: /^Cancel this payment\?/,
    async act(hands, goal) {
      if (hands.random.chance(0.4)) await hands.press('Go on with it');
      else if (await hands.press('Cancel')) goal.deny('cancelled');
    },
  },
  {
    at: /Your payment may still arrive/,
    act: (hands) => hands.press(hands.random.chance(0.5) ? 'Leave' : 'Stay'),
  },
  {
    at: /Your earlier payment has arrived/,
    async act(hands, goal) {
      // The alert may be about a payment that was wanted before. Not always it names one: then people look at the history.
      const { text = '' } = hands.seen.dialog ?? {};
      const isThis = text.includes(goal.title) || goal.countMade() > 0;
      if ((await hands.press('Got it')) && isThis) goal.end('made');
    },
  },
  {
    at: /You might pay twice/,
    async act(hands, goal) {
      if (hands.random.chance(0.7)) {
        if (await hands.press('Wait')) goal.end();
      } else if (await hands.press('Pay all the same')) goal.allowSecond();
    },
  },
  {
    at: /(Nothing|nothing) was (sent|signed|paid)|was not (sent|signed)/,
    async act(hands, goal) {
      const { text = '', buttons = [] } = hands.seen.dialog ?? {};
      goal.deny(text);
      await hands.press(buttons[0] ?? 'Close');
    },
  },
  {
    at: '@connect-popup/yes',
    act(hands) {
      // An address may be shared. Nobody wants to pay or sign now.
      const isSigning = hands.sees('@connect-popup/details') || hands.sees('@connect-popup/payers');
      return hands.press(`@connect-popup/${!isSigning && hands.random.chance(0.5) ? 'yes' : 'no'}`);
    },
  },
  { at: '@connect-popup/back', act: (hands) => hands.press('@connect-popup/back') },
  { at: '@connect-popup/close', act: (hands) => hands.press('@connect-popup/close') },
  {
    at: '@atom/bottom-sheet/close',
    act: (hands) => hands.press('@atom/bottom-sheet/close'),
  },
  // A trade's offers close once one is taken.
  {
    at: /^(Fixed|Floating) rate/,
    act: (hands) =>
      hands.press(hands.seen.ids.find((id) => id.startsWith('@trading/offer/')) ?? ''),
  },
  {
    at: /./,
    async act(hands) {
      const [first] = hands.seen.dialog?.buttons ?? [];
      if (!first || hands.random.chance(0.3) || !(await hands.press(first))) await hands.goBack();
    },
  },
];
