import { formatNetworkAmount } from '@velto-common/wallet-utils';
import { HStack, Text } from '@velto-native/atoms';
import { ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReceiveAddress } from '../accountAddresses';

const TEXT = { variant: 'body-sm', color: 'contentSecondary' } as const;

type AddressUseProps = {
  address: Pick<ReceiveAddress, 'transfers' | 'received'>;
  symbol: NetworkSymbol;
};

/** What an address has received, or that nobody has used it. */
export const AddressUse = ({ address: { transfers, received }, symbol }: AddressUseProps) =>
  transfers > 0 ? (
    <HStack spacing="sp4" flexWrap="wrap">
      <ExactCryptoAmountFormatter
        {...TEXT}
        value={formatNetworkAmount(received ?? '0', symbol)}
        symbol={symbol}
      />
      <Text {...TEXT}>
        <Translation id="moduleReceive.addressDetail.received" />
      </Text>
    </HStack>
  ) : (
    <Text {...TEXT}>
      <Translation id="moduleReceive.addressDetail.unused" />
    </Text>
  );
