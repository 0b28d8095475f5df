import { useNativeStyles } from '@velto-native/theme';
import { flags } from './generated/flags';
import { Image } from './Image';

export type FlagType = keyof typeof flags;

export const FLAGS = Object.keys(flags) as FlagType[];

export const isFlagType = (value: unknown): value is FlagType =>
  typeof value === 'string' && Object.hasOwn(flags, value);

export const getFlagSource = (flag: FlagType) => flags[flag];

/** Codes come in either case, and some countries have no flag here. */
export function getCountryFlag(country: string | null | undefined): FlagType | undefined {
  const code = country?.toUpperCase();
  return isFlagType(code) ? code : undefined;
}

// A currency's code begins with that of its country.
const currenciesWithFlag = new Set(
  (
    'AED AMD ARS AUD AZN BDT BGN BHD BRL CAD CHF CLP CNY COP CRC CZK DKK DOP DZD EGP EUR GBP GEL ' +
    'GHS HKD HUF IDR ILS INR ISK JOD JPY KES KRW KWD KZT LKR MAD MXN MYR NGN NOK NZD OMR PEN PHP ' +
    'PLN QAR RON RUB SAR SEK SGD THB TND TRY TWD TZS UAH UGX USD UYU VND ZAR BWP UZS TMT TJS NAD ' +
    'MZN LSL'
  ).split(' '),
);

export function getFiatCurrencyFlag(currency: string | null | undefined): FlagType | undefined {
  const code = currency?.toUpperCase() ?? '';
  return currenciesWithFlag.has(code) ? getCountryFlag(code.slice(0, 2)) : undefined;
}

export const flagSizes = [20, 24, 32, 40] as const;

export const mapSizeToOutlineWidth = (size: number): number => (size > 24 ? 1.5 : 1);
export const mapSizeToBorderRadius = (size: number): number => size / 2;

export function Flag({ country, size }: { country: FlagType; size: number }) {
  const { colors } = useNativeStyles().utils;
  return (
    <Image
      source={getFlagSource(country)}
      width={size}
      height={size}
      contentFit="cover"
      aria-hidden
      accessible={false}
      style={{
        borderRadius: mapSizeToBorderRadius(size),
        borderWidth: mapSizeToOutlineWidth(size),
        borderColor: colors.borderNeutral,
      }}
    />
  );
}
