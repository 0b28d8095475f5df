import { createSimpleTargetId } from '@velto-common/transactions';

export type Output = { n: number; addresses?: string[] | null; value?: string };

const hasSameAddress = (a: Output, b: Output) =>
  !!a.addresses?.length && a.addresses.join() === b.addresses?.join();

/**
 * Where the outputs of a payment are in the one that took its place. Their order is another one, and the
 * higher fee has made one of them smaller: so the whole amounts choose first.
 */
export function matchOutputs(
  before: readonly Output[],
  after: readonly Output[],
): Map<string, string> {
  const found = new Map<string, string>();
  const free = new Set(after);
  const rules = [
    (a: Output, b: Output) => hasSameAddress(a, b) && a.value === b.value,
    hasSameAddress,
  ];
  for (const isSame of rules)
    for (const output of before) {
      const id = createSimpleTargetId(output);
      const match = !found.has(id) && [...free].find((other) => isSame(output, other));
      if (!match) continue;
      found.set(id, createSimpleTargetId(match));
      free.delete(match);
    }
  return found;
}
