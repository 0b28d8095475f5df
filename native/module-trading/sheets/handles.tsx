import { Context } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { selectActiveTradingType } from '@velto-common/trading';
import { BottomSheetGrabber, Box, Card, HStack, SubTabs, Text, VStack } from '@velto-native/atoms';
import { ContextMessage } from '@velto-native/banners';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import type { ComponentProps, ReactNode } from 'react';
import { SheetHeaderTitle } from '../atoms';

type MessageProps = Omit<ComponentProps<typeof ContextMessage>, 'context'>;

/** The maker may have something to say of this kind of trade. */
export function TradingTypeAwareContextMessage(props: MessageProps) {
  const type = useSelector(selectActiveTradingType);
  return type ? <ContextMessage {...props} context={Context.getTrading(type)} /> : null;
}

export const LegalGatewayContextMessage = (props: MessageProps) => (
  <ContextMessage {...props} context={Context.getLegal('gateway')} />
);

type SimpleSheetHeaderProps = { onClose: () => void; title: ReactNode; children?: ReactNode };

export function SimpleSheetHeader({ onClose, title, children }: SimpleSheetHeaderProps) {
  const { translate } = useTranslate();
  return (
    <VStack spacing="sp12" paddingTop="sp8" paddingBottom="sp12" paddingHorizontal="sp16">
      <HStack>
        <BottomSheetGrabber />
      </HStack>
      <SheetHeaderTitle
        rightButtonIcon="x"
        rightButtonA11yLabel={translate('generic.buttons.close')}
        onRightButtonPress={onClose}
      >
        {title}
      </SheetHeaderTitle>
      {children}
    </VStack>
  );
}

export type ProviderFilter = 'all' | 'fixed' | 'float' | 'noIdentity';
type FilterItem = { label: string; value: ProviderFilter };

type ProviderSheetHandleProps = {
  filterItems: readonly FilterItem[];
  selectedFilter: ProviderFilter;
  setSelectedFilter: (filter: ProviderFilter) => void;
  shouldShowFilters: boolean;
  onClose: () => void;
};

export function ProviderSheetHandle({
  filterItems,
  selectedFilter,
  setSelectedFilter,
  shouldShowFilters,
  onClose,
}: ProviderSheetHandleProps) {
  const items = filterItems.map((item) => ({
    ...item,
    testID: `@trading/provider-sheet/filter-tab/${item.value}`,
  }));
  return (
    <Box>
      <SimpleSheetHeader
        onClose={onClose}
        title={<Translation id="moduleTrading.providerSheet.title" />}
      >
        {shouldShowFilters && (
          <SubTabs
            items={items}
            value={selectedFilter}
            onChange={setSelectedFilter}
            testID="@trading/provider-sheet/"
          />
        )}
      </SimpleSheetHeader>
      <TradingTypeAwareContextMessage marginHorizontal="sp16" marginBottom="sp12" />
    </Box>
  );
}

type SectionHeaderProps = { title: ReactNode; subtitle: ReactNode };

const ProviderListSectionHeader = ({ title, subtitle }: SectionHeaderProps) => (
  <VStack paddingHorizontal="sp16" paddingVertical="sp8">
    <Text variant="body-sm-strong">{title}</Text>
    <Text variant="body-sm" color="contentSecondary">
      {subtitle}
    </Text>
  </VStack>
);

export const CexFixedSectionHeader = () => (
  <ProviderListSectionHeader
    title={<Translation id="moduleTrading.providerSheet.fixed.titleOffers" />}
    subtitle={<Translation id="moduleTrading.providerSheet.fixed.description" />}
  />
);
export const FloatSectionHeader = () => (
  <ProviderListSectionHeader
    title={<Translation id="moduleTrading.providerSheet.float.titleOffers" />}
    subtitle={<Translation id="moduleTrading.providerSheet.float.description" />}
  />
);

export type ProviderSheetCategory = 'fixed' | 'float' | 'dex';

export function ProviderSheetSectionHeader({ category }: { category: ProviderSheetCategory }) {
  if (category === 'dex')
    throw new Error(
      'DEX section header should not be rendered as DEX quotes are shown inside fixed/float rate sections',
    );
  return category === 'fixed' ? <CexFixedSectionHeader /> : <FloatSectionHeader />;
}

export function NoProvidersPlaceholder() {
  const { translate } = useTranslate();
  const text = translate('moduleTrading.providerSheet.noProviders');
  return (
    <Card>
      <HStack alignItems="center" spacing="sp12">
        <Icon name="prohibit" size="large" color="contentSecondary" accessibilityLabel={text} />
        <Text style={{ flex: 1 }}>{text}</Text>
      </HStack>
    </Card>
  );
}
