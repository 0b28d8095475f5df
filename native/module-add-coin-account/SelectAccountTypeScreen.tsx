import { type RouteProp, useRoute } from '@react-navigation/native';
import { getNetworkDisplaySymbolName, getNetworkType } from '@velto-common/wallet-config';
import { AccountTypeName } from '@velto-native/accounts';
import { Button, HStack, PressableOpacity, RowsCard, Text, VStack } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { isTranslationKey, Translation } from '@velto-native/intl';
import {
  type AddCoinAccountStackParamList,
  type AddCoinAccountStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import type { AccountType, NetworkType } from '@velto-networks/core';
import { useState } from 'react';
import { getAvailableAccountTypesForNetworkSymbol } from './flow/accountTypes';
import { useAddCoinAccountFlow } from './flow/useAddCoinAccountFlow';

type TypeRowProps = {
  type: AccountType;
  networkType: NetworkType;
  isChosen: boolean;
  onChoose: () => void;
};

function TypeRow({ type, networkType, isChosen, onChoose }: TypeRowProps) {
  const description = `moduleAddAccounts.types.${networkType}.${type}`;
  return (
    <PressableOpacity
      role="radio"
      aria-checked={isChosen}
      onPress={onChoose}
      testID={`@add-account/type/${type}`}
    >
      <HStack alignItems="center" spacing="sp12" padding="sp16">
        <VStack flex={1} spacing="sp4">
          <Text variant="body-md-strong">
            <AccountTypeName networkType={networkType} accountType={type} />
          </Text>
          {isTranslationKey(description) && (
            <Text variant="body-sm" color="contentSecondary">
              <Translation id={description} />
            </Text>
          )}
        </VStack>
        <Icon
          name={isChosen ? 'checkCircleFilled' : 'minus'}
          color={isChosen ? 'contentBrand' : 'transparent'}
        />
      </HStack>
    </PressableOpacity>
  );
}

export function SelectAccountTypeScreen() {
  const { params } =
    useRoute<
      RouteProp<AddCoinAccountStackParamList, AddCoinAccountStackRoutes.SelectAccountType>
    >();
  const { networkSymbol, flowType } = params;
  const [accountType, setAccountType] = useState(params.accountType);
  const [isAdding, setIsAdding] = useState(false);
  const { addCoinAccount } = useAddCoinAccountFlow();
  const add = async () => {
    setIsAdding(true);
    await addCoinAccount({ symbol: networkSymbol, accountType, flowType });
    setIsAdding(false);
  };
  return (
    <Screen
      header={
        <ScreenHeader
          title={
            <Translation
              id="moduleAddAccounts.selectType.title"
              values={{ coin: getNetworkDisplaySymbolName(networkSymbol) }}
            />
          }
        />
      }
      footer={
        <Button
          isFullWidth
          isLoading={isAdding}
          isDisabled={isAdding}
          onPress={add}
          testID="@add-account/add"
        >
          <Translation id="moduleAddAccounts.selectType.add" />
        </Button>
      }
    >
      <VStack role="radiogroup">
        <RowsCard>
          {getAvailableAccountTypesForNetworkSymbol({ symbol: networkSymbol }).map((type) => (
            <TypeRow
              key={type}
              type={type}
              networkType={getNetworkType(networkSymbol)}
              isChosen={type === accountType}
              onChoose={() => setAccountType(type)}
            />
          ))}
        </RowsCard>
      </VStack>
    </Screen>
  );
}
