import { MessagesSchema } from '@korvel/messages';

/** The units of bitcoin, as the device's messages number them. */
export const { AmountUnit } = MessagesSchema;
export type AmountUnit = MessagesSchema.AmountUnit;
