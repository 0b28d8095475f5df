import type { WalletConnectNetworkEntry } from '@velto-common/walletconnect';
import { AccountLabel } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Box,
  LinkRow,
  RowsCard,
  SectionHeader,
  Text,
  VStack,
} from '@velto-native/atoms';
import { NetworkIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useRef } from 'react';
import { AccountRow } from '../accounts/AccountRow';
import { NetworkNames } from './NetworkNames';
import type { Offer } from './useOffer';

const texts = 'moduleConnectPopup.walletConnect.proposal';

const titles = { active: 'onNetworks', inactive: 'inactive', unsupported: 'unsupported' } as const;
const statuses: WalletConnectNetworkEntry['status'][] = ['active', 'inactive', 'unsupported'];

/** What the site would see, with the way to put another account first. */
export function OfferCard({ networks, usable, account, chooseAccount, isSearched }: Offer) {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <>
      <VStack spacing="sp8">
        <SectionHeader title={<Translation id={`${texts}.sees`} />} />
        <RowsCard testID="@walletconnect/proposal">
          {account && (
            <LinkRow
              icon={<NetworkIcon symbol={account.symbol} size={40} />}
              title={<AccountLabel account={account} variant="body-md-strong" />}
              note={<Translation id={`${texts}.seesNote`} />}
              onPress={() => sheet.current?.present()}
              testID="@walletconnect/account"
            />
          )}
          {statuses
            .filter((status) => status !== 'inactive' || !isSearched)
            .map((status) => ({ status, listed: networks.filter((one) => one.status === status) }))
            .filter(({ listed }) => listed.length > 0)
            .map(({ status, listed }) => (
              <NetworkNames key={status} title={`${texts}.${titles[status]}`} networks={listed} />
            ))}
        </RowsCard>
        {usable.length > 1 && (
          <Box paddingHorizontal="sp16">
            <Text variant="body-sm" color="contentSecondary">
              <Translation id={`${texts}.seesOthers`} />
            </Text>
          </Box>
        )}
      </VStack>
      <BottomSheetModal
        ref={sheet}
        title={<Translation id="moduleConnectPopup.walletConnect.switchAccount" />}
      >
        <RowsCard testID="@walletconnect/accounts">
          {usable.map((one) => (
            <AccountRow
              key={one.key}
              account={one}
              isChosen={one.key === account?.key}
              onChoose={() => {
                chooseAccount(one.key);
                sheet.current?.dismiss();
              }}
            />
          ))}
        </RowsCard>
      </BottomSheetModal>
    </>
  );
}
