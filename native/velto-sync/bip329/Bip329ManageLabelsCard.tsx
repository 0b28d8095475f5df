import type { StaticSessionId } from '@velto-common/wallet-types';
import { ButtonPair, Card, HStack, Text, VStack } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import type { NetworkSymbol } from '@velto-networks/core';
import { Bip329ExportButton } from './Bip329ExportButton';
import { Bip329ImportButton } from './Bip329ImportButton';

type Bip329ManageLabelsCardProps = {
  accountDescriptor: string;
  networkSymbol: NetworkSymbol;
  deviceStaticSessionId: StaticSessionId;
};

/** Labels in a file that other wallets read. */
export const Bip329ManageLabelsCard = ({
  accountDescriptor,
  networkSymbol,
  deviceStaticSessionId,
}: Bip329ManageLabelsCardProps) => (
  <Card testID="@bip329/card">
    <VStack spacing="sp16">
      <HStack spacing="sp12">
        {!useIsTextLarge() && <Icon name="fileArrowDown" />}
        <VStack flex={1} spacing="sp2">
          <Text variant="body-md-strong">
            <Translation id="moduleAccounts.accountSettingsBip329.title" />
          </Text>
          <Text variant="body-sm" color="contentSecondary">
            <Translation id="moduleAccounts.accountSettingsBip329.description" />
          </Text>
        </VStack>
      </HStack>
      <ButtonPair>
        <Bip329ImportButton
          accountDescriptor={accountDescriptor}
          deviceStaticSessionId={deviceStaticSessionId}
        />
        <Bip329ExportButton
          accountDescriptor={accountDescriptor}
          networkSymbol={networkSymbol}
          deviceStaticSessionId={deviceStaticSessionId}
        />
      </ButtonPair>
    </VStack>
  </Card>
);
