import type { CoinInfo } from '../../data/coinInfo';
import { TypedError } from '../../errors';
import { fromHardenedPathPart } from '../../utils/paths';

export type ParamRule = {
  name: string;
  type: 'string' | 'number' | 'boolean' | 'array' | 'object' | 'uint';
  required?: boolean;
  allowEmpty?: boolean;
};

const invalid = (message: string) => TypedError('Method_InvalidParameter', message);

function fits(value: unknown, type: ParamRule['type']): boolean {
  switch (type) {
    case 'array':
      return Array.isArray(value);
    case 'object':
      return typeof value === 'object' && value !== null && !Array.isArray(value);
    case 'uint':
      return (
        (typeof value === 'number' && Number.isSafeInteger(value) && value >= 0) ||
        (typeof value === 'string' && /^\d+$/.test(value))
      );
    default:
      return typeof value === type && !Number.isNaN(value);
  }
}

const isEmpty = (value: unknown): boolean =>
  value === '' || (Array.isArray(value) && value.length === 0);

/** Names the parameter that is wrong, never its value: parameters hold secrets. */
export function validateParams<Payload extends object>(
  payload: Payload,
  rules: readonly ParamRule[],
): Payload {
  for (const { name, type, required, allowEmpty } of rules) {
    const value = Object.hasOwn(payload, name) ? payload[name as keyof Payload] : undefined;
    if (value === undefined || value === null) {
      if (required) throw invalid(`Parameter "${name}" is missing.`);
    } else if (!fits(value, type)) {
      throw invalid(`Parameter "${name}" has invalid type. "${type}" expected.`);
    } else if (!allowEmpty && isEmpty(value)) {
      throw invalid(`Parameter "${name}" is empty.`);
    }
  }
  return payload;
}

/** One request becomes a bundle of one, so that methods know a single form. */
export function bundlify<Item>(payload: Item | { bundle: Item[] }): {
  hasBundle: boolean;
  payload: { bundle: Item[] };
} {
  const hasBundle = (payload as Partial<{ bundle: Item[] }>).bundle !== undefined;
  if (hasBundle)
    validateParams(payload as object, [{ name: 'bundle', type: 'array', required: true }]);
  return {
    hasBundle,
    payload: hasBundle ? (payload as { bundle: Item[] }) : { bundle: [payload as Item] },
  };
}

/** A path of another coin would send money to where its wallet never looks. */
export function validateCoinPath(path: readonly number[], coin?: CoinInfo): void {
  if (coin && path[1] !== undefined && fromHardenedPathPart(path[1]) !== coin.slip44)
    throw invalid('Parameters "path" and "coin" do not match.');
}
