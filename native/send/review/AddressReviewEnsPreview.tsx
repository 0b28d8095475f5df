import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { injectGetNamedAddressSupport } from '@velto-common/networks';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { selectSendFormDraftOutputsByAccountKey } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

type AddressReviewEnsPreviewProps = { accountKey: AccountKey; tokenContract?: string };

/** The device shows an address where the user typed a name. */
export function AddressReviewEnsPreview({
  accountKey,
  tokenContract,
}: AddressReviewEnsPreviewProps) {
  const { getNamedAddressSupport } = useServices(injectGetNamedAddressSupport);
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const outputs = useSelector((state) =>
    selectSendFormDraftOutputsByAccountKey(state, accountKey, tokenContract),
  );
  const { address: ensName, resolvedAddress: address } = outputs?.[0] ?? {};
  if (!ensName || !address || !getNamedAddressSupport(symbol).isNameLike(ensName)) return null;
  return (
    <VStack spacing="sp4">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id="moduleSend.review.address.ensSendingTo" values={{ ensName }} />
      </Text>
      <Text variant="body-sm" color="contentSecondary" selectable>
        <Translation id="moduleSend.review.address.ensWalletAddress" values={{ address }} />
      </Text>
    </VStack>
  );
}
