import { useNavigation } from '@react-navigation/native';
import { selectAreTestnetsEnabled } from '@velto-common/app-settings';
import { selectNetworksInDisplayOrder } from '@velto-common/networks';
import { useSelector } from '@velto-common/redux-utils';
import { SelectableNetworkList } from '@velto-native/accounts';
import { Text, VStack } from '@velto-native/atoms';
import { FeatureFlag, useFeatureFlag } from '@velto-native/config';
import { Translation } from '@velto-native/intl';
import { AccountsImportStackRoutes, RootStackRoutes, Screen } from '@velto-native/navigation';
import { AccountImportScreenHeader } from '../AccountImportScreenHeader';

/** Any network will do: no device has to know it. */
function useNetworks() {
  const networks = useSelector(selectNetworksInDisplayOrder);
  const areTestnetsOffered = useSelector(selectAreTestnetsEnabled);
  const areDebugOffered = useFeatureFlag(FeatureFlag.AreDebugOnlyNetworksEnabled);
  const areExperimentalOffered = useFeatureFlag(FeatureFlag.AreExperimentalOnlyNetworksEnabled);
  return networks
    .filter(
      ({ testnet, isDebugOnlyNetwork, isExperimentalOnlyNetwork }) =>
        (areTestnetsOffered || !testnet) &&
        (areDebugOffered || !isDebugOnlyNetwork) &&
        (areExperimentalOffered || !isExperimentalOnlyNetwork),
    )
    .map(({ symbol }) => symbol);
}

export function SelectNetworkScreen() {
  const navigation = useNavigation();
  return (
    <Screen header={<AccountImportScreenHeader />}>
      <VStack spacing="sp16">
        <Text color="contentSecondary">
          <Translation id="moduleAccountImport.selectNetwork" />
        </Text>
        <SelectableNetworkList
          symbols={useNetworks()}
          onSelectItem={(networkSymbol) =>
            navigation.navigate(RootStackRoutes.AccountsImportStack, {
              screen: AccountsImportStackRoutes.XpubScan,
              params: { networkSymbol },
            })
          }
        />
      </VStack>
    </Screen>
  );
}
