// What has to be known of an address before it is given to somebody.
import {
  HELP_CENTER_ADDRESSES_URL,
  HELP_CENTER_OTHER_CRYPTOCURRENCIES_DESTINATION_TAGS_URL,
} from '@korvel/urls';
import { selectAccountNetworkSymbol, selectAccountNetworkType } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork, getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import { selectAccountTokenInfo, TokenSymbol } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';

const InfoBanner = ({ title }: { title: ReactNode }) => (
  <BannerInline intent="info" marginBottom="sp4" title={title} />
);

type ReceiveAddressInfoProps = { networkSymbol: NetworkSymbol; isTokenAddress: boolean };

export function ReceiveAddressInfo({ networkSymbol, isTokenAddress }: ReceiveAddressInfoProps) {
  if (networkSymbol === 'ada')
    return (
      <InfoBanner
        title={<Translation id="moduleReceive.receiveAddressCard.alert.longCardanoAddress" />}
      />
    );
  if (networkSymbol === 'eth')
    return (
      <InfoBanner
        title={<Translation id="moduleReceive.receiveAddressCard.alert.sharedAssetsAndTokens" />}
      />
    );
  if (!isTokenAddress) return null;
  return (
    <InfoBanner
      title={
        <Translation
          id="moduleReceive.receiveAddressCard.alert.token"
          values={{ networkName: getNetwork(networkSymbol).name }}
        />
      }
    />
  );
}

type AssetProps = { accountKey: AccountKey; tokenContract?: string };

/** Exchanges ask for a tag where an address of one's own needs none. */
export function ReceiveDestinationTagInfo({ accountKey, tokenContract }: AssetProps) {
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const networkType = useSelector((state) => selectAccountNetworkType(state, accountKey));
  const token = useSelector((state) => selectAccountTokenInfo(state, accountKey, tokenContract));
  if (!symbol || (networkType !== 'ripple' && networkType !== 'stellar')) return null;
  const coinSymbol = token?.symbol ? (
    <TokenSymbol
      key="symbol"
      networkSymbol={symbol}
      contractAddress={token.contract}
      variant="body-sm"
      color="contentInfo"
    />
  ) : (
    getNetworkDisplaySymbol(symbol)
  );
  return (
    <InfoBanner
      title={
        <Translation
          id="moduleReceive.destinationTag"
          values={{
            coinSymbol,
            link: (label) => (
              <Link
                key="link"
                href={HELP_CENTER_OTHER_CRYPTOCURRENCIES_DESTINATION_TAGS_URL}
                label={label}
                isUnderlined
                textVariant="body-xs"
                textColor="contentPrimary"
                textPressedColor="contentSecondary"
              />
            ),
          }}
        />
      }
    />
  );
}

export const ReceiveAddressReuseWarning = () => (
  <BannerInline
    intent="warning"
    marginBottom="sp8"
    testID="@receive/reuse-warning"
    title={
      <Translation
        id="moduleReceive.addressDetail.reuseWarning"
        values={{
          link: (label) => (
            <Link
              key="link"
              href={HELP_CENTER_ADDRESSES_URL}
              label={label}
              isUnderlined
              textVariant="body-sm"
              textColor="contentWarning"
              textPressedColor="contentWarningPressed"
            />
          ),
        }}
      />
    }
  />
);
