// For screens with a list to search: the header makes way for the search form.
import {
  Box,
  CancelSearchButton,
  HStack,
  IconButton,
  PictogramTitleHeader,
  ScreenHeaderWrapper,
  SearchInput,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { DynamicScreenHeader, type DynamicScreenHeaderProps } from '@velto-native/navigation';
import { useRef, useState } from 'react';

type SearchFormProps = { onPressCancel: () => void; onInputChange: (text: string) => void };

export function SearchForm({ onPressCancel, onInputChange }: SearchFormProps) {
  const { translate } = useTranslate();
  const cancel = () => {
    onInputChange(''); // else the list would stay narrowed, with nothing on screen to tell why
    onPressCancel();
  };
  return (
    <HStack flex={1} alignItems="center" spacing="sp12">
      <Box flex={1}>
        <SearchInput
          autoFocus
          onChange={onInputChange}
          placeholder={translate('search.placeholder')}
          testId="@search/input"
        />
      </Box>
      <CancelSearchButton onPress={cancel} testID="@search/cancel" />
    </HStack>
  );
}

type HeaderSearchProps = DynamicScreenHeaderProps & {
  /** Called once each time the form is opened and used. */
  onSearchUsed?: () => void;
};

export function useScreenHeaderSearch({ onSearchUsed, ...headerProps }: HeaderSearchProps) {
  const { translate } = useTranslate();
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const [searchQuery, setSearchQuery] = useState('');
  const isUseReported = useRef(false);

  const handleInput = (text: string) => {
    setSearchQuery(text);
    if (!text || !onSearchUsed || isUseReported.current) return;
    isUseReported.current = true;
    onSearchUsed();
  };
  const close = () => {
    setIsSearchOpen(false);
    isUseReported.current = false;
  };

  const header = isSearchOpen ? (
    <ScreenHeaderWrapper>
      <SearchForm onPressCancel={close} onInputChange={handleInput} />
    </ScreenHeaderWrapper>
  ) : (
    <DynamicScreenHeader
      {...headerProps}
      rightIcon={
        <IconButton
          iconName="magnifyingGlass"
          intent="neutral"
          priority="secondary"
          size="medium"
          accessibilityLabel={translate('search.open')}
          onPress={() => setIsSearchOpen(true)}
          testID="@search/open"
        />
      }
    />
  );
  return { header, searchQuery };
}

export const SearchNoResults = () => (
  <Box flex={1} justifyContent="center" testID="@search/no-results">
    <PictogramTitleHeader
      variant="info"
      icon="magnifyingGlass"
      title={<Translation id="search.noResults" />}
    />
  </Box>
);
