// Signatures that are no transactions: data that a contract will read, and messages.
import { writeDecimal } from '@korvel/utils';
import type { SignedAsset } from '@velto-common/send';
import { convertAmountSubunitsToUnits } from '@velto-common/wallet-utils';
import { Card, ForeignText, SectionHeader, VStack } from '@velto-native/atoms';
import {
  type AssetRowProps,
  GiveAndGet,
  useFormatters,
  useFormattersConfig,
} from '@velto-native/formatters';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import { getTokenSymbolLabel, TokenIcon, TokenUrlBlur } from '@velto-native/tokens';

const texts = 'transactionManagement.review.signature';

function useWriteAsset() {
  const { CryptoAmountFormatter, DisplaySymbolFormatter } = useFormatters();
  const { locale } = useFormattersConfig();
  const { translate } = useTranslate();
  return ({ symbol, token, amount }: SignedAsset): string => {
    const unit = token ? getTokenSymbolLabel(token, false) : DisplaySymbolFormatter.format(symbol);
    if (amount === undefined) return translate(`${texts}.all`, { unit });
    return token
      ? `${writeDecimal(convertAmountSubunitsToUnits(amount, token.decimals), { locale })} ${unit}`
      : (CryptoAmountFormatter.format(amount, { symbol, isBalance: false }) ?? '');
  };
}

/** What the signature would change, and the data behind it in full. */
export function SignedDataReview({
  gives,
  gets,
  text,
}: {
  gives: readonly SignedAsset[];
  gets: readonly SignedAsset[];
  text: string;
}) {
  const { NetworkNameFormatter } = useFormatters();
  const write = useWriteAsset();
  const toRow = (asset: SignedAsset): AssetRowProps => {
    const place = { networkSymbol: asset.symbol, contractAddress: asset.token?.contract };
    const name = asset.token && (asset.token.name ?? getTokenSymbolLabel(asset.token, false));
    return {
      picture: <TokenIcon {...place} />,
      title: name ? (
        <TokenUrlBlur {...place} variant="body-md-strong" text={name} />
      ) : (
        NetworkNameFormatter.format(asset.symbol)
      ),
      amount: write(asset),
      isDanger: asset.amount === undefined,
      discreetMode: 'disabled',
    };
  };
  return (
    <VStack spacing="sp24">
      {gives.length + gets.length > 0 && (
        <GiveAndGet give={gives.map(toRow)} get={gets.map(toRow)} testID="@review/changes" />
      )}
      <SignedText title={`${texts}.data`} text={text} />
    </VStack>
  );
}

/** Words of a stranger, every one of them: what is signed can be held against its signer. */
const SignedText = ({ title, text }: { title: TranslationKey; text: string }) => (
  <VStack spacing="sp8">
    <SectionHeader title={<Translation id={title} />} />
    <Card>
      <ForeignText isWhole testID="@review/text">
        {text}
      </ForeignText>
    </Card>
  </VStack>
);

export const SignedMessageReview = ({ text }: { text: string }) => (
  <SignedText title={`${texts}.message`} text={text} />
);
