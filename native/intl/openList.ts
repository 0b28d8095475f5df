import { useIntl } from 'react-intl';

/** Their plain lists have nothing between the words: "BitcoinEthereum". */
const NEEDS_AND = /^(ja|zh)/;

/** For `formatList`, where the text around the list goes on with it: "A, B" in "A, B and 3 more". */
export function useOpenList(): { type: 'conjunction' | 'unit' } {
  return { type: NEEDS_AND.test(useIntl().locale) ? 'conjunction' : 'unit' };
}
