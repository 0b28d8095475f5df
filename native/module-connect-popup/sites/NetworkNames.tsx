import { getForeignNetworkName, type WalletConnectNetworkEntry } from '@velto-common/walletconnect';
import { HStack, Text, VStack } from '@velto-native/atoms';
import { Icon, NetworkIcon } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';

type NetworkNamesProps = {
  title: TranslationKey;
  networks: readonly WalletConnectNetworkEntry[];
};

/** Networks by name; those that this app lacks as well. */
export const NetworkNames = ({ title, networks }: NetworkNamesProps) => (
  <VStack padding="sp16" spacing="sp8">
    <Text variant="body-sm" color="contentSecondary">
      <Translation id={title} />
    </Text>
    <HStack flexWrap="wrap" style={{ columnGap: 20, rowGap: 8 }}>
      {networks.map(({ namespaceId, symbol, name }) => (
        <HStack key={symbol ?? namespaceId} spacing="sp8" alignItems="center">
          {symbol ? (
            <NetworkIcon symbol={symbol} size={20} />
          ) : (
            <Icon name="prohibit" size={20} color="contentSecondary" />
          )}
          <Text variant="body-sm" color={symbol ? 'contentPrimary' : 'contentSecondary'}>
            {symbol ? name : getForeignNetworkName(namespaceId)}
          </Text>
        </HStack>
      ))}
    </HStack>
  </VStack>
);
