import { toTokenAddress } from '@velto-common/wallet-utils';
import {
  BottomSheetGrabber,
  Box,
  Button,
  HStack,
  IconButton,
  IconCircle,
  Text,
  VStack,
} from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { Translation, useTranslate } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useState,
} from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const modalSnap = {
  collapsedIndex: 0,
  expandedIndex: 1,
  collapsedHeight: 148,
  indexMidpoint: 0.5,
  collapsedBackdropOpacity: 0,
  expandedBackdropOpacity: 0.5,
} as const;

const CLOSED_INDEX = -1;

export type PendingModalHandle = {
  present: () => void;
  dismiss: () => void;
  expand: () => void;
  collapse: () => void;
};

/** The screen below stays usable wherever the sheet is not. */
export const YieldPendingTransactionModalContainer = ({ children }: { children?: ReactNode }) => (
  <Box style={[StyleSheet.absoluteFill, { justifyContent: 'flex-end', pointerEvents: 'box-none' }]}>
    {children}
  </Box>
);

type BackdropProps = { animatedIndex: SharedValue<number>; style?: StyleProp<ViewStyle> };

export function YieldPendingTransactionModalBackdrop({ animatedIndex, style }: BackdropProps) {
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(
      animatedIndex.value,
      [CLOSED_INDEX, modalSnap.collapsedIndex, modalSnap.expandedIndex],
      [0, modalSnap.collapsedBackdropOpacity, modalSnap.expandedBackdropOpacity],
      Extrapolation.CLAMP,
    ),
  }));
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        style,
        { backgroundColor: 'black', pointerEvents: 'none' },
        fading,
      ]}
    />
  );
}

type RowProps = { label: ReactNode; children?: ReactNode; noBorder?: boolean };

export function YieldPendingTransactionModalRow({ label, children, noBorder = false }: RowProps) {
  const { colors } = useNativeStyles().utils;
  return (
    <HStack
      alignItems="center"
      justifyContent="space-between"
      spacing="sp12"
      paddingVertical="sp12"
      style={{
        borderTopWidth: noBorder ? 0 : StyleSheet.hairlineWidth,
        borderColor: colors.borderNeutral,
      }}
    >
      <Text variant="body-sm" color="contentSecondary">
        {label}
      </Text>
      <Box flexShrink={1} alignItems="flex-end">
        {children}
      </Box>
    </HStack>
  );
}

type YieldFormattedAmountProps = Omit<
  ComponentProps<typeof CompactCryptoAmountFormatter>,
  'symbol' | 'value'
> & { networkSymbol: NetworkSymbol; tokenContract?: string; value: string };

/** What was just signed is no secret to who signed it. */
export const YieldFormattedAmount = ({
  networkSymbol,
  tokenContract,
  value,
  ...props
}: YieldFormattedAmountProps) =>
  tokenContract ? (
    <CompactTokenAmountFormatter
      discreetMode="disabled"
      {...props}
      networkSymbol={networkSymbol}
      contractAddress={toTokenAddress(tokenContract)}
      value={asDecimalTokenAmount(value)}
    />
  ) : (
    <CompactCryptoAmountFormatter
      discreetMode="disabled"
      {...props}
      symbol={networkSymbol}
      value={value}
    />
  );

export type PendingModalProps = {
  ref?: Ref<PendingModalHandle>;
  title?: ReactNode;
  /** Left out of what is collapsed: the amount is what tells one transaction from another. */
  amount?: ReactNode;
  fee?: ReactNode;
  isExploreDisabled: boolean;
  onDismiss?: () => void;
  onExplorePress: () => void;
  /** Milliseconds since the epoch. */
  submittedAt?: number;
  txid: string;
  testID?: string;
};

/** A transaction on its way: small at the bottom of its screen, with all that is known once pressed. */
export function YieldPendingTransactionModal({
  ref,
  title = <Translation id="earn.pendingModal.title" />,
  amount,
  fee,
  isExploreDisabled,
  onDismiss,
  onExplorePress,
  submittedAt,
  txid,
  testID = '@earn/pending-modal',
}: PendingModalProps) {
  const { colors, borders } = useNativeStyles().utils;
  const { bottom } = useSafeAreaInsets();
  const { translate } = useTranslate();
  const { TimeFormatter } = useFormatters();
  const [isOpen, setIsOpen] = useState(false);
  const [isExpanded, setIsExpanded] = useState(false);
  const animatedIndex = useSharedValue(CLOSED_INDEX);
  const moveTo = (index: number) => {
    animatedIndex.value = withTiming(index, { duration: 250 });
    setIsExpanded(index === modalSnap.expandedIndex);
  };
  const dismiss = () => {
    moveTo(CLOSED_INDEX);
    setIsOpen(false);
  };
  useImperativeHandle(ref, () => ({
    present: () => {
      setIsOpen(true);
      moveTo(modalSnap.collapsedIndex);
    },
    dismiss,
    expand: () => moveTo(modalSnap.expandedIndex),
    collapse: () => moveTo(modalSnap.collapsedIndex),
  }));
  const toggle = () =>
    moveTo(
      animatedIndex.value >= modalSnap.indexMidpoint
        ? modalSnap.collapsedIndex
        : modalSnap.expandedIndex,
    );
  const sliding = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(animatedIndex.value, [CLOSED_INDEX, 0], [200, 0], 'clamp') },
    ],
  }));
  if (!isOpen) return null;
  return (
    <YieldPendingTransactionModalContainer>
      <YieldPendingTransactionModalBackdrop animatedIndex={animatedIndex} />
      <Animated.View
        testID={testID}
        style={[
          {
            minHeight: modalSnap.collapsedHeight,
            paddingBottom: bottom + 16,
            paddingHorizontal: 16,
            paddingTop: 8,
            borderTopLeftRadius: borders.radii.r20,
            borderTopRightRadius: borders.radii.r20,
            borderTopWidth: StyleSheet.hairlineWidth,
            borderColor: colors.borderNeutral,
            backgroundColor: colors.surfaceFillRaised,
          },
          sliding,
        ]}
      >
        <HStack>
          <BottomSheetGrabber />
        </HStack>
        <HStack alignItems="center" spacing="sp12" paddingVertical="sp12">
          <Pressable
            role="button"
            aria-expanded={isExpanded}
            onPress={toggle}
            style={{ flex: 1 }}
            testID={`${testID}/toggle`}
          >
            <HStack alignItems="center" spacing="sp12">
              <IconCircle name="clock" intent="warning" />
              <VStack flex={1}>
                <Text variant="body-md-strong">{title}</Text>
                <Text variant="body-sm" color="contentSecondary">
                  <Translation id="earn.pendingModal.note" />
                </Text>
              </VStack>
            </HStack>
          </Pressable>
          {onDismiss && (
            <IconButton
              iconName="x"
              size="small"
              intent="neutral"
              priority="secondary"
              accessibilityLabel={translate('generic.buttons.close')}
              testID={`${testID}/close`}
              onPress={() => {
                dismiss();
                onDismiss();
              }}
            />
          )}
        </HStack>
        {amount !== undefined && (
          <YieldPendingTransactionModalRow label={<Translation id="earn.pendingModal.amount" />}>
            {amount}
          </YieldPendingTransactionModalRow>
        )}
        {isExpanded && (
          <>
            {fee !== undefined && (
              <YieldPendingTransactionModalRow label={<Translation id="earn.pendingModal.fee" />}>
                {fee}
              </YieldPendingTransactionModalRow>
            )}
            {submittedAt !== undefined && (
              <YieldPendingTransactionModalRow label={<Translation id="earn.pendingModal.sent" />}>
                <Text variant="body-sm">
                  <TimeFormatter value={submittedAt} />
                </Text>
              </YieldPendingTransactionModalRow>
            )}
            <YieldPendingTransactionModalRow label={<Translation id="earn.pendingModal.txid" />}>
              <Text variant="body-xs" numberOfLines={1} ellipsizeMode="middle" selectable>
                {txid}
              </Text>
            </YieldPendingTransactionModalRow>
            <Button
              size="medium"
              intent="neutral"
              priority="secondary"
              isDisabled={isExploreDisabled}
              onPress={onExplorePress}
              testID={`${testID}/explore`}
            >
              <Translation id="earn.pendingModal.explore" />
            </Button>
          </>
        )}
      </Animated.View>
    </YieldPendingTransactionModalContainer>
  );
}

export type YieldPendingModalState = {
  bottomSheetRef: Ref<PendingModalHandle>;
  modalProps: Pick<
    PendingModalProps,
    'fee' | 'isExploreDisabled' | 'onDismiss' | 'onExplorePress' | 'submittedAt' | 'txid'
  >;
  pendingTransaction: { amount: ReactNode };
};

type SessionModalProps = Pick<PendingModalProps, 'title' | 'amount' | 'testID'> & {
  pendingModal?: YieldPendingModalState;
  shouldHandleDismiss?: boolean;
};

export function YieldSessionPendingModal({
  pendingModal,
  amount,
  shouldHandleDismiss = false,
  ...props
}: SessionModalProps) {
  if (!pendingModal) return null;
  const { bottomSheetRef, modalProps, pendingTransaction } = pendingModal;
  return (
    <YieldPendingTransactionModal
      {...props}
      {...modalProps}
      ref={bottomSheetRef}
      amount={amount ?? pendingTransaction.amount}
      onDismiss={shouldHandleDismiss ? modalProps.onDismiss : undefined}
    />
  );
}
