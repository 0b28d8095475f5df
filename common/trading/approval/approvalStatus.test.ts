import { expect, it } from 'vitest';
import type { ExchangeQuote } from '../records/quotes';
import {
  getApprovalFlowStepStatuses,
  getApprovalFlowSteps,
  getApprovalStatus,
} from './approvalStatus';

const USDT = 'ethereum--0xdac17f958d2ee523a2206206994597c13d831ec7';
const USDC = 'ethereum--0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';
const quote = (fields: Partial<ExchangeQuote>): ExchangeQuote => ({
  orderId: '1',
  exchange: 'dex',
  send: USDT,
  sendStringAmount: '10',
  receive: 'ethereum',
  receiveStringAmount: '0.003',
  isDex: true,
  ...fields,
});
const signData = {
  type: 'eip712-typed-data' as const,
  data: { types: {}, primaryType: '', domain: {}, message: {} },
};

it.each<[Partial<ExchangeQuote>, string, string[]]>([
  [{ status: 'APPROVAL_REQ' }, 'needs_approval', ['approve:active', 'swap:upcoming']],
  [
    { status: 'APPROVAL_REQ', preapprovedStringAmount: '5' },
    'needs_revoke',
    ['revoke:active', 'approve:upcoming', 'swap:upcoming'],
  ],
  [
    { status: 'APPROVAL_PENDING', preapprovedStringAmount: '5', approvalType: 'ZERO' },
    'approved',
    ['revoke:pending', 'approve:upcoming', 'swap:upcoming'],
  ],
  [
    { status: 'APPROVAL_REQ', preapprovedStringAmount: '5', send: USDC },
    'needs_increase',
    ['increase:active', 'swap:upcoming'],
  ],
  [{ status: 'APPROVAL_PENDING' }, 'needs_approval', ['approve:pending', 'swap:upcoming']],
  [
    { status: 'CONFIRM', preapprovedStringAmount: '50', send: USDC },
    'approved',
    ['increase:done', 'swap:upcoming'],
  ],
  [{ status: 'CONFIRM', send: 'ethereum' }, 'not_needed', ['approve:done', 'swap:upcoming']],
  [{ status: 'SIGN_DATA', signData }, 'not_needed', ['approve:done', 'swap:upcoming']],
  [{ isDex: false }, 'not_needed', ['approve:active', 'swap:upcoming']],
  [{ txKind: 'simpleTransfer' }, 'not_needed', ['approve:active', 'swap:upcoming']],
])('%o is %s', (fields, status, steps) => {
  const offer = quote(fields);
  expect(getApprovalStatus(offer)).toBe(status);
  const told = getApprovalFlowStepStatuses(getApprovalFlowSteps(offer), offer);
  expect(told.map(({ type, status: step }) => `${type}:${step}`)).toEqual(steps);
});
