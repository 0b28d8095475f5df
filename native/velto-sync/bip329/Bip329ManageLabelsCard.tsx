import type { StaticSessionId } from '@velto-common/wallet-types';
import { ButtonPair, CardWithIconLayout, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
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
  <CardWithIconLayout
    icon="fileArrowDown"
    title={<Translation id="moduleAccounts.accountSettingsBip329.title" />}
    testID="@bip329/card"
  >
    <VStack spacing="sp16">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id="moduleAccounts.accountSettingsBip329.description" />
      </Text>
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
  </CardWithIconLayout>
);
