import type { BuyQuote } from '@velto-common/trading';
import { BottomSheetFlashList, HStack, ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import { Icon, PaymentMethodIcon } from '@velto-native/icons';
import { useNativeStyles, useReadingScale } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SimpleSheetHeader } from './handles';
import { ProviderListItemAmount } from './offerParts';

const ESTIMATED_HEADER_HEIGHT = 110;
const LIST_MARGIN = 20;
export const PAYMENT_METHOD_LIST_ITEM_HEIGHT = 64;

const estimatePaymentMethodListHeight = (count: number, bottomInset: number): number =>
  count * PAYMENT_METHOD_LIST_ITEM_HEIGHT + ESTIMATED_HEADER_HEIGHT + LIST_MARGIN + bottomInset;

type ItemProps = {
  quote: BuyQuote;
  isFirst: boolean;
  isLast: boolean;
  isSelected: boolean;
  onPress: () => void;
};

/** Each way to pay shows the best that one gets by it. */
export function PaymentMethodListItem({ quote, isLast, isSelected, onPress }: ItemProps) {
  const { colors } = useNativeStyles().utils;
  return (
    <PressableOpacity
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      testID={`@trading/payment-method/${quote.paymentMethod}`}
    >
      <HStack
        alignItems="center"
        spacing="sp12"
        paddingHorizontal="sp16"
        style={{
          minHeight: PAYMENT_METHOD_LIST_ITEM_HEIGHT,
          borderBottomWidth: isLast ? 0 : 1,
          borderBottomColor: colors.borderNeutral,
        }}
      >
        <PaymentMethodIcon paymentMethod={quote.paymentMethod} size={24} />
        <ListRow flex={1} trailing={<ProviderListItemAmount quote={quote} />}>
          <Text variant="body-md-strong">{quote.paymentMethodName}</Text>
        </ListRow>
        {isSelected && <Icon name="check" size="mediumLarge" color="contentBrand" />}
      </HStack>
    </PressableOpacity>
  );
}

type PaymentMethodSheetProps = {
  quotes: readonly BuyQuote[];
  isVisible: boolean;
  onClose: () => void;
  onQuoteSelect: (quote: BuyQuote) => void;
  selectedQuote?: BuyQuote;
  title: ReactNode;
};

export function PaymentMethodSheet({
  quotes,
  isVisible,
  onClose,
  onQuoteSelect,
  selectedQuote,
  title,
}: PaymentMethodSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const scale = Math.max(1, useReadingScale());
  return (
    <BottomSheetFlashList
      isVisible={isVisible}
      onClose={onClose}
      data={quotes}
      extraData={selectedQuote?.orderId}
      keyExtractor={({ orderId }) => orderId ?? ''}
      estimatedListHeight={estimatePaymentMethodListHeight(quotes.length, bottom) * scale}
      handleComponent={({ closeSheet }) => <SimpleSheetHeader title={title} onClose={closeSheet} />}
      renderItem={({ item, index, closeSheet }) => (
        <PaymentMethodListItem
          quote={item}
          isFirst={index === 0}
          isLast={index === quotes.length - 1}
          isSelected={item.paymentMethod === selectedQuote?.paymentMethod}
          onPress={() => {
            onQuoteSelect(item);
            closeSheet();
          }}
        />
      )}
    />
  );
}
