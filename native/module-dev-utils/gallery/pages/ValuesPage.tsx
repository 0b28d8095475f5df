import { DeviceModelInternal } from '@korvel/device-models';
import { BigNumber } from '@korvel/utils';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import {
  Card,
  CardDivider,
  Discreet,
  DiscreetTextTrigger,
  HStack,
  ListRow,
  PriceChangeBadge,
  Text,
  VStack,
} from '@velto-native/atoms';
import {
  AddressFormatter,
  AddressGrid,
  AssetRow,
  BaseCurrencyAmountFormatter,
  BaseCurrencyAmountHeaderFormatter,
  BaseCurrencyAmountLargeFormatter,
  CoinHeadline,
  CompactCryptoAmountFormatter,
  EmptyAmountSkeleton,
  ExactCryptoAmountFormatter,
  GiveAndGet,
  PercentageDifferenceFormatter,
  ShareBar,
  useFormatters,
} from '@velto-native/formatters';
import { ClipboardCopyMenu } from '@velto-native/forms';
import {
  CryptoIconWithPercentage,
  DeviceModelIcon,
  NetworkIcon,
  PaymentMethodIcon,
  TokenIcon,
  type TokenIconSize,
  tokenIconSizes,
} from '@velto-native/icons';
import { TokenMetadataProvider, TokenName, TokenSymbol } from '@velto-native/tokens';
import { Section } from '../Section';

const dollars = (amount: number) => asBaseCurrencyAmount(new BigNumber(amount));

const assets = [
  { symbol: 'btc', name: 'Bitcoin', amount: '0.4662', worth: 29894.2, share: 62 },
  { symbol: 'eth', name: 'Ethereum', amount: '4.3142', worth: 13020.11, share: 27 },
  { symbol: 'sol', name: 'Solana', amount: '37.31', worth: 5298.76, share: 11 },
] as const;

const scam = {
  networkSymbol: 'eth',
  tokens: [{ contract: '0xscam', name: 'Claim at example.xyz', symbol: 'CLAIMNOWFREE' }],
} as const;
const sources = [scam];

const address = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

export const ValuesPage = () => {
  const { DateTimeFormatter, PercentageFormatter } = useFormatters();
  return (
    <>
      <Section title="Headlines (a tap hides all amounts)">
        <DiscreetTextTrigger testID="headline">
          <Discreet textVariant="headline-lg">
            <BaseCurrencyAmountLargeFormatter value={dollars(48213.07)} />
          </Discreet>
        </DiscreetTextTrigger>
        <HStack spacing="sp8" alignItems="center" flexWrap="wrap">
          <BaseCurrencyAmountHeaderFormatter value={dollars(64120)} />
          <PriceChangeBadge valuePercentageChange={0.024} />
        </HStack>
        <EmptyAmountSkeleton variant="headline-md" />
      </Section>
      <Section title="A list of assets">
        <Card noPadding>
          {assets.map(({ symbol, name, amount, worth, share }, index) => (
            <VStack key={symbol}>
              {index > 0 && <CardDivider horizontalPadding={0} />}
              <ListRow
                padding="sp16"
                icon={<TokenIcon networkSymbol={symbol} />}
                trailing={
                  <>
                    <BaseCurrencyAmountFormatter variant="body-md-strong" value={dollars(worth)} />
                    <CompactCryptoAmountFormatter
                      variant="body-sm"
                      color="contentSecondary"
                      value={amount}
                      symbol={symbol}
                    />
                  </>
                }
              >
                <Text variant="body-md-strong">{name}</Text>
                <Text variant="body-sm" color="contentSecondary">
                  {share}%
                </Text>
              </ListRow>
            </VStack>
          ))}
        </Card>
      </Section>
      <Section title="GiveAndGet, ShareBar, AssetRow">
        <GiveAndGet
          give={[
            {
              picture: <TokenIcon networkSymbol="btc" />,
              title: 'Bitcoin',
              note: 'Bitcoin #1',
              amount: '0.01 BTC',
              value: '$641.20',
            },
          ]}
          get={[
            {
              picture: <TokenIcon networkSymbol="eth" />,
              title: 'Ethereum',
              amount: '0.2121 ETH',
              value: '$640.11',
            },
          ]}
        />
        <ShareBar
          shares={[
            { title: 'Staked', value: '2 ETH', share: 2, color: 'elementFillBrandBold' },
            { title: 'On its way back', value: '1 ETH', share: 1, color: 'contentWarning' },
          ]}
        />
        <Card noPadding>
          <AssetRow
            picture={<TokenIcon networkSymbol="eth" />}
            title="Ethereum"
            note="All of it"
            amount="4.3142 ETH"
            value="$9,104.20"
            direction="out"
            isDanger
          />
        </Card>
      </Section>
      <Section title="Amounts">
        <ExactCryptoAmountFormatter value="0.00012345" symbol="btc" />
        <CompactCryptoAmountFormatter value="1234567" symbol="doge" />
        <ExactCryptoAmountFormatter value={null} isLoading symbol="btc" />
        <PercentageDifferenceFormatter oldValue={100} newValue={125} />
        <Text>
          <PercentageFormatter value={4.567} withSymbol /> ·{' '}
          <DateTimeFormatter value={Date.UTC(2024, 2, 7, 14, 7)} />
        </Text>
      </Section>
      <Section title="A coin's headline, an address to compare">
        <CoinHeadline value="4.3142" symbol="eth" />
        <AddressGrid address="bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu" />
      </Section>
      <Section title="An address (a long press copies it)">
        <Card>
          <ClipboardCopyMenu value={address}>
            <AddressFormatter value={address} variant="headline-sm" textAlign="center" />
          </ClipboardCopyMenu>
        </Card>
        <AddressFormatter value={address} format="long" />
        <AddressFormatter value={address} format="short" />
      </Section>
      <Section title="Tokens">
        <TokenMetadataProvider sources={sources}>
          <TokenName networkSymbol="eth" contractAddress="0xscam" />
          <TokenSymbol networkSymbol="eth" contractAddress="0xscam" isTruncated />
          <TokenSymbol networkSymbol="eth" contractAddress="0xnobody" />
        </TokenMetadataProvider>
      </Section>
      <Section title="Pictures">
        <HStack spacing="sp12" alignItems="center" flexWrap="wrap">
          {(Object.keys(tokenIconSizes) as TokenIconSize[]).map((size) => (
            <TokenIcon key={size} networkSymbol="arb" size={size} showNetworkIcon />
          ))}
          <TokenIcon networkSymbol="eth" contractAddress="0xscam" tokenSymbol="CLAIM" />
          {assets.map(({ symbol, share }, index) => (
            <CryptoIconWithPercentage
              key={symbol}
              iconName={symbol}
              percentage={share}
              percentageOffset={[0, 62, 89][index] ?? 0}
              percentageColor={['#F7931A', '#627EEA', '#9945FF'][index] ?? 'transparent'}
            />
          ))}
          <NetworkIcon symbol="base" size={24} />
          {Object.values(DeviceModelInternal).map((model) => (
            <DeviceModelIcon key={model} deviceModel={model} />
          ))}
          {['applePay', 'googlePay', 'paypal', 'revolutPay', 'SEPA', 'creditCard', 'other'].map(
            (method) => (
              <PaymentMethodIcon key={method} paymentMethod={method} size={24} />
            ),
          )}
        </HStack>
      </Section>
    </>
  );
};
