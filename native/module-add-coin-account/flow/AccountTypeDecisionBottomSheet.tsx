import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Ref } from 'react';

type AccountTypeDecisionBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  networkSymbol?: NetworkSymbol;
  onAddNormal: () => void;
  onChooseType: () => void;
};

/** Most people need no other kind of account than the usual one. */
export const AccountTypeDecisionBottomSheet = ({
  ref,
  networkSymbol,
  onAddNormal,
  onChooseType,
}: AccountTypeDecisionBottomSheetProps) => (
  <BottomSheetModal
    ref={ref}
    title={
      <Translation
        id="moduleAddAccounts.typeDecision.title"
        values={{ coin: networkSymbol && getNetworkDisplaySymbolName(networkSymbol) }}
      />
    }
  >
    <VStack spacing="sp24">
      <Text color="contentSecondary">
        <Translation id="moduleAddAccounts.typeDecision.description" />
      </Text>
      <VStack spacing="sp12">
        <Button isFullWidth onPress={onAddNormal} testID="@add-account/add-normal">
          <Translation id="moduleAddAccounts.typeDecision.addNormal" />
        </Button>
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          onPress={onChooseType}
          testID="@add-account/choose-type"
        >
          <Translation id="moduleAddAccounts.typeDecision.chooseType" />
        </Button>
      </VStack>
    </VStack>
  </BottomSheetModal>
);
