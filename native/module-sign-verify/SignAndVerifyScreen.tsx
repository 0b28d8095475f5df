/*
 * Shows the forms that sign a message with an account and, where the account supports it, verify
 * one. The screen finds the account by the key in its route params and shows a notice if there is
 * none. Otherwise both forms are mounted side by side under a tab switch. A fresh signature can
 * travel from the signing form through this parent into the verifying one.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { AccountDetailScreenHeaderContent, MissingAccount } from '@velto-native/accounts';
import { Box, SegmentedControl, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  type RootStackParamList,
  type RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useState } from 'react';
import { SignForm } from './forms/SignForm';
import { VerifyForm } from './forms/VerifyForm';
import type { VerifyMessageValues } from './forms/verifyMessageSchema';
import { isVerifySupported } from './requests/signatureFormats';

const TEXTS = 'moduleAccountManagement.signAndVerify';
type Tab = 'sign' | 'verify';

/**
 * For an account that can't verify, both the tabs and the second form are left out, and the tab
 * stays at "sign".
 */
function SignAndVerifyForms({ account }: { account: Account }) {
  const [tab, setTab] = useState<Tab>('sign');
  // Undefined until a signature is handed over. VerifyForm fills its fields whenever it gets
  // another object here.
  const [toVerify, setToVerify] = useState<VerifyMessageValues>();
  // Sets the values and the tab in one go, so the verifying form comes into view with the
  // signature it was given.
  const verify = (values: VerifyMessageValues) => {
    setToVerify(values);
    setTab('verify');
  };
  // Both stay, with what was typed, while the other one is looked at.
  const hide = (other: Tab) => ({ display: tab === other ? ('flex' as const) : ('none' as const) });
  return (
    <VStack spacing="sp24">
      {isVerifySupported(account) && (
        <SegmentedControl
          testID="@signVerify/tabs"
          selectedValue={tab}
          onValueChange={setTab}
          options={(['sign', 'verify'] as const).map((value) => ({
            value,
            label: <Translation id={`${TEXTS}.tabs.${value}`} />,
          }))}
        />
      )}
      <Box style={hide('sign')}>
        <SignForm account={account} onVerify={verify} />
      </Box>
      {isVerifySupported(account) && (
        <Box style={hide('verify')}>
          <VerifyForm account={account} initialValues={toVerify} />
        </Box>
      )}
    </VStack>
  );
}

export function SignAndVerifyScreen() {
  const { params } = useRoute<RouteProp<RootStackParamList, RootStackRoutes.SignAndVerify>>();
  const account = useSelector((state) => selectAccountByKey(state, params.accountKey));
  // The key may no longer lead to an account, and everything below needs one.
  if (!account)
    return (
      <Screen isScrollable={false} header={<ScreenHeader closeActionType="close" />}>
        <MissingAccount />
      </Screen>
    );
  return (
    <Screen
      header={
        <ScreenHeader
          closeActionType="close"
          customContent={<AccountDetailScreenHeaderContent account={account} />}
        />
      }
    >
      <SignAndVerifyForms account={account} />
    </Screen>
  );
}
