import {
  cryptoIdToNetworkAndContractAddress,
  type ExchangeQuote,
  getPaidSide,
  type SellQuote,
} from '@velto-common/trading';
import { getNetworkType } from '@velto-common/wallet-config';
import { Box, DetailRow, RowsCard, SectionHeader, Text, VStack } from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';

const TEXTS = 'moduleTrading.sale';

type DestinationProps = { trade: SellQuote | ExchangeQuote; companyName: string };

/** The device will show the same address. */
export function Destination({ trade, companyName }: DestinationProps) {
  const { destinationAddress, destinationTag } = trade;
  const { network } = cryptoIdToNetworkAndContractAddress(getPaidSide(trade).coin);
  if (!destinationAddress || !network) return null;
  const isTag = getNetworkType(network.symbol) === 'ripple';
  return (
    <VStack spacing="sp8">
      <SectionHeader title={<Translation id={`${TEXTS}.destination`} values={{ companyName }} />} />
      <RowsCard testID="@trading/destination">
        <Box padding="sp16">
          <AddressGrid variant="body-md-strong" address={destinationAddress} />
        </Box>
        {destinationTag && (
          <DetailRow label={<Translation id={`${TEXTS}.${isTag ? 'tag' : 'memo'}`} />}>
            <Text variant="body-md-strong">{destinationTag}</Text>
          </DetailRow>
        )}
      </RowsCard>
    </VStack>
  );
}
