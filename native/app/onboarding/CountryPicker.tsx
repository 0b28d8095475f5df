/*
 * Draws a field with the chosen country and, once it is pressed, a bottom sheet with a searchable
 * list. The choice belongs to the parent: it comes in as country and goes back through onSelect,
 * while the component itself holds just whether the sheet is open and what has been typed. Typed
 * text goes through findCountries, which filters a list sorted once at load, and the result feeds
 * the sheet.
 */
import { type CountryCode, countries } from '@velto-common/geolocation';
import {
  BottomSheetFlashList,
  BottomSheetGrabber,
  BottomSheetSearchInput,
  Box,
  Flag,
  getCountryFlag,
  HStack,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { useMemo, useState } from 'react';
import { Pressable } from 'react-native';

const FLAG_SIZE = 24;
/**
 * Filtering keeps this order, so search results come out by name with no further sort. The cast is
 * needed because Object.entries types its keys as plain strings.
 */
const ALL = (Object.entries(countries) as [CountryCode, string][]).sort(([, a], [, b]) =>
  a.localeCompare(b),
);

/**
 * Names and queries both pass through here, so they meet in the same form: NFD splits "ô" into "o"
 * and a combining mark, the mark is dropped, and " Côte" ends as "cote".
 */
const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '') // the accents, taken apart
    .toLowerCase()
    .trim();

/** Countries whose name or code fits; "cote" finds Côte d'Ivoire. */
export function findCountries(query: string): [CountryCode, string][] {
  const wanted = simplify(query);
  // An empty query keeps the whole list, since every string includes the empty one. A name may
  // match in part, but a code has to match in full, or one typed letter would bring in unrelated
  // countries by their codes.
  return ALL.filter(
    ([code, name]) => simplify(name).includes(wanted) || code.toLowerCase() === wanted,
  );
}

const rowStyle = prepareNativeStyle(({ spacings, borders }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacings.sp12,
  minHeight: 52,
  paddingHorizontal: spacings.sp16,
  paddingVertical: spacings.sp8,
  borderRadius: borders.radii.r12,
}));

const fieldStyle = prepareNativeStyle(({ colors, borders }) => ({
  borderWidth: borders.widths.small,
  borderColor: colors.elementBorderField,
  backgroundColor: colors.elementFillField,
}));

const CountryFlag = ({ country }: { country: CountryCode }) => {
  const flag = getCountryFlag(country);
  // Without a flag, an empty box of the same width keeps the names in line.
  return flag ? <Flag country={flag} size={FLAG_SIZE} /> : <Box style={{ width: FLAG_SIZE }} />;
};

type CountryPickerProps = {
  country: CountryCode | null;
  onSelect: (country: CountryCode) => void;
};

export function CountryPicker({ country, onSelect }: CountryPickerProps) {
  const { applyStyle } = useNativeStyles();
  const { translate } = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const [query, setQuery] = useState('');
  const found = useMemo(() => findCountries(query), [query]);
  // Clearing the query along with the sheet makes the next opening start from the full list.
  const close = () => {
    setIsOpen(false);
    setQuery('');
  };
  const label = translate('tradingResidence.locationSettings.country');
  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        accessibilityLabel={country ? `${label}: ${countries[country]}` : label}
        onPress={() => setIsOpen(true)}
        testID="@residence/country"
        style={[applyStyle(rowStyle), applyStyle(fieldStyle)]}
      >
        {country && <CountryFlag country={country} />}
        <VStack flex={1}>
          <Text variant={country ? 'body-xs' : 'body-md'} color="contentSecondary">
            {label}
          </Text>
          {country && <Text>{countries[country]}</Text>}
        </VStack>
        <Icon name="caretDown" size="mediumLarge" color="contentSecondary" />
      </Pressable>
      <BottomSheetFlashList
        isVisible={isOpen}
        onClose={close}
        data={found}
        keyExtractor={([code]) => code}
        handleComponent={() => (
          <VStack spacing="sp16" padding="sp16">
            <HStack>
              <BottomSheetGrabber />
            </HStack>
            <BottomSheetSearchInput
              placeholder={translate('tradingResidence.locationSettings.searchCountry')}
              onChange={setQuery}
              testId="@residence/search"
            />
            {found.length === 0 && (
              <Text color="contentSecondary" textAlign="center">
                <Translation id="tradingResidence.locationSettings.noCountryFound" />
              </Text>
            )}
          </VStack>
        )}
        renderItem={({ item: [code, name] }) => (
          <Pressable
            role="option"
            aria-selected={code === country}
            onPress={() => {
              // This runs for the country that is already selected too, so onSelect must bear
              // being called with an unchanged value.
              onSelect(code);
              close();
            }}
            style={applyStyle(rowStyle)}
          >
            <CountryFlag country={code} />
            <Text style={{ flex: 1 }}>{name}</Text>
            {code === country && <Icon name="check" size="mediumLarge" color="contentBrand" />}
          </Pressable>
        )}
      />
    </>
  );
}
