import { BTC_LOCKTIME_VALUE, U_INT_32 } from '@velto-common/wallet-constants';

const DATE_TIME = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d))?)?Z?$/;

/** "2030-01-31 12:00", with or without seconds, a "T" or the time of day. */
export function parseUTCdatetime(text: string): Date | undefined {
  const match = DATE_TIME.exec(text.trim());
  if (!match) return undefined;
  const [year = 0, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = match
    .slice(1)
    .map((part) => Number(part ?? 0));
  const date = new Date(Date.UTC(year, month - 1, day, hours, minutes, seconds));
  // A 31st of February would become a day in March.
  const isReal = date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  return isReal && hours < 24 && minutes < 60 && seconds < 60 ? date : undefined;
}

/** A date as the number that locks a bitcoin transaction until then; smaller ones mean a block. */
export function datetimeToLocktime(text?: string): number | undefined {
  const date = text ? parseUTCdatetime(text) : undefined;
  if (!date) return undefined;
  const seconds = Math.floor(date.getTime() / 1000);
  return seconds >= BTC_LOCKTIME_VALUE && seconds <= U_INT_32 ? seconds : undefined;
}
