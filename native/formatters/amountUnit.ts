import { AmountUnit } from '@korvel/messages';

/** The units of bitcoin, as the device's messages number them. */
export { AmountUnit };
