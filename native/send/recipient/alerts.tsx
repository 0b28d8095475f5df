import { HELP_CENTER_EVM_ADDRESS_CHECKSUM } from '@korvel/urls';
import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import type { Alert } from '@velto-native/alerts';
import { Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import { getTokenSymbolLabel, selectAccountTokenInfo, TokenIcon } from '@velto-native/tokens';
import type { ReactNode } from 'react';

const texts = 'moduleSend.outputs.recipients';
type Handler = () => void;

export const createChecksumAlert = (onPressPrimaryButton: Handler): Alert => ({
  title: <Translation id={`${texts}.checksum.alert.title`} />,
  description: (
    <Translation
      id={`${texts}.checksum.alert.body`}
      values={{
        link: (label: ReactNode) => (
          <Link
            key="link"
            isUnderlined
            textColor="contentSecondary"
            href={HELP_CENTER_EVM_ADDRESS_CHECKSUM}
            label={label}
          />
        ),
      }}
    />
  ),
  primaryButtonTitle: <Translation id={`${texts}.checksum.alert.primaryButton`} />,
  onPressPrimaryButton,
});

export const createContractAlert = (onPressPrimaryButton: Handler): Alert => ({
  pictogramVariant: 'warning',
  title: <Translation id={`${texts}.smartContract.alert.title`} />,
  description: <Translation id={`${texts}.smartContract.alert.description`} />,
  primaryButtonTitle: <Translation id={`${texts}.smartContract.alert.primaryButton`} />,
  onPressPrimaryButton,
});

type TokenOfNetwork = { accountKey: AccountKey; tokenContract: string };

/** The same token lives on many networks, and the recipient has to expect it on this one. */
export function TokenOfNetworkAlertBody({ accountKey, tokenContract }: TokenOfNetwork) {
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const token = useSelector((state) => selectAccountTokenInfo(state, accountKey, tokenContract));
  if (!symbol) return null;
  const values = {
    token: getTokenSymbolLabel(token ?? null, false),
    network: getNetwork(symbol).name,
  };
  return (
    <VStack alignItems="center" spacing="sp16">
      <TokenIcon networkSymbol={symbol} contractAddress={tokenContract} showNetworkIcon />
      <VStack spacing="sp8">
        <Text role="heading" variant="headline-sm" textAlign="center">
          <Translation id={`${texts}.token.title`} values={values} />
        </Text>
        <Text color="contentSecondary" textAlign="center">
          <Translation id={`${texts}.token.body`} values={values} />
        </Text>
      </VStack>
    </VStack>
  );
}

export const createTokenAlert = ({
  onPressPrimaryButton,
  ...token
}: TokenOfNetwork & { onPressPrimaryButton: Handler }): Alert => ({
  appendix: <TokenOfNetworkAlertBody {...token} />,
  primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
  onPressPrimaryButton,
});
