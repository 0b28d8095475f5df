/*
 * Checks which links count as the end of a trade, which ones mean that the user left early, and
 * which page addresses may be opened. The links are built with the real builder, so its encoding
 * is tested along with the matching.
 */
import { expect, it } from 'vitest';
import {
  buildTradingUrl,
  doesUrlContainCloseCallbackUrl,
  isReturnLinkOf,
  isSafePage,
  TRADING_URL_BASE,
  TRADING_URL_DEFAULT_BACK,
} from './links';

const link = (orderId: string) =>
  buildTradingUrl({ actionType: 'trade', tradeType: 'buy', orderId });

// Order 77 begins with the whole link of order 7, but the next character is "7" and not "&" or
// "#", so it doesn't match.
it.each([
  ['this trade’s link', link('7'), true],
  ['the same with what the provider adds', `${link('7')}&status=ok`, true],
  ['another trade’s', link('8'), false],
  ['one that begins alike', link('77'), false],
  ['the close link', TRADING_URL_DEFAULT_BACK, false],
  ['the close link within this trade’s', `${link('7')}&next=${TRADING_URL_DEFAULT_BACK}`, false],
  ['a trading link of nothing', TRADING_URL_BASE, false],
])('takes %s for the end of a trade: %s', (_name, url, isEnd) => {
  expect(isReturnLinkOf(url, link('7'))).toBe(isEnd);
});

// The builder percent-encodes the order id, so a close link used as an id no longer appears
// literally in the result.
it('never writes a close link, whatever an order is called', () => {
  expect(doesUrlContainCloseCallbackUrl(link(TRADING_URL_DEFAULT_BACK))).toBe(false);
  expect(doesUrlContainCloseCallbackUrl('KORVELVELTO://TRADING/BACK')).toBe(false);
  expect(doesUrlContainCloseCallbackUrl(link('7'), TRADING_URL_BASE)).toBe(true);
});

it.each([
  ['https://pinepay.example/pay', true],
  ['http://127.0.0.1:8600/pay', true],
  ['http://localhost/pay', true],
  ['http://pinepay.example/pay', false],
  ['http://localhost.example/pay', false],
  ['http://127.0.0.1@example.com/', false],
  ['javascript:alert(1)', false],
  ['data:text/html,https://', false],
])('opens %s: %s', (url, isOpened) => {
  expect(isSafePage(url)).toBe(isOpened);
});
