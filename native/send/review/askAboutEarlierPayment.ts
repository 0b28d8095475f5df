import type { EarlierPayment } from '@velto-common/send';

/** Loaded when there is something to ask: nearly never. */
export const askAboutEarlierPayment = async (earlier: EarlierPayment): Promise<boolean> =>
  (await import('./earlierPayment')).askAboutEarlierPayment(earlier);
