import type { Hands } from './hands';

/** Types the PIN where the device wants it: on itself, or by the keys on the phone. */
export async function typePin(hands: Hands, chosen?: string): Promise<void> {
  const { device, random, say } = hands;
  const { kind, title } = device.screen;
  const pin = /new PIN/.test(title) ? chosen : device.state.pin;
  if (!pin || (kind !== 'pin' && kind !== 'matrix')) return hands.wait();
  // Typed wrong twice, it would be another PIN.
  const isWrong = random.chance(0.08) && title !== 'Enter a new PIN';
  const typed = isWrong ? `${pin.slice(1)}${pin[0]}` : pin;
  say(`"${title}": ${typed === pin ? 'the PIN' : 'a wrong one'}`);
  if (kind === 'pin') return device.pressYes(typed);
  while (await hands.press('@device-authorization/pin-delete'));
  for (const place of device.pinPositions(typed))
    await hands.press(`@device-authorization/pin-key/${place}`);
  await hands.press('@device-authorization/pin-submit');
}
