import {
  connectPopupActions,
  connectPopupLoadSelectAccountPageThunk,
  connectPopupVerifySelectAccountThunk,
  getOpenTab,
  isUtxoNetwork,
  SELECT_ACCOUNT_PAGE_SIZE,
  type SelectAccountCandidate,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import {
  ForeignText,
  HStack,
  IconButton,
  RowsCard,
  SegmentedControl,
  Text,
  TextButton,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useEffect } from 'react';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { Answers } from '../requests/Answers';
import type { CallIn } from '../requests/callIn';
import { RequestScreen } from '../requests/RequestScreen';
import { CandidateRow } from './CandidateRow';

const texts = 'moduleConnectPopup.selection';

const isSame = (one: SelectAccountCandidate, other: SelectAccountCandidate) =>
  one.accountIndex === other.accountIndex && one.accountTypeKey === other.accountTypeKey;

/** The user picks accounts or addresses, five at a time, for the app that asks. */
export function SelectAccountRequest({ call }: { call: CallIn<'select-account'> }) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const isThief = useIsThief(call.source);
  const { options, candidates, page, totalCandidates, manualPhase, selectedAccountTypeKey } = call;
  const { symbol, accountTypeTabs, minCount, maxCount, requireOnDeviceVerification } = options;
  const { updateSelectAccount } = connectPopupActions;
  const isAccountPhase =
    options.addressSelection === 'manual' && isUtxoNetwork(symbol) && manualPhase !== 'address';

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them opens another list
  useEffect(() => {
    dispatch(connectPopupLoadSelectAccountPageThunk({ page: 0 }));
  }, [selectedAccountTypeKey, manualPhase, call.manualAccountIndex, dispatch]);

  const { key } = getOpenTab(call);
  const start = page * SELECT_ACCOUNT_PAGE_SIZE;
  const rows = candidates
    .filter(
      ({ accountIndex, accountTypeKey }) =>
        accountTypeKey === key &&
        accountIndex >= start &&
        accountIndex < start + SELECT_ACCOUNT_PAGE_SIZE,
    )
    .sort((one, other) => one.accountIndex - other.accountIndex);
  const chosen = candidates.filter(({ selected }) => selected);
  const isComplete = chosen.length >= minCount && chosen.length <= maxCount;
  const areChecked = chosen.every(
    ({ validated }) =>
      validated === 'valid' || (validated === 'not-started' && !requireOnDeviceVerification),
  );
  const isBusy = candidates.some(({ verifying }) => verifying);

  const choose = (row: SelectAccountCandidate) => {
    if (isAccountPhase) {
      dispatch(
        updateSelectAccount({
          manualPhase: 'address',
          manualAccountIndex: row.accountIndex,
          candidates: [],
          page: 0,
          totalCandidates: 0,
        }),
      );
      return;
    }
    const isOnly = maxCount === 1;
    dispatch(
      updateSelectAccount({
        candidates: candidates.map((one) =>
          isSame(one, row)
            ? { ...one, selected: !row.selected }
            : { ...one, selected: !isOnly && one.selected },
        ),
      }),
    );
  };
  const turnTo = (next: number) => dispatch(connectPopupLoadSelectAccountPageThunk({ page: next }));
  const backToAccounts = () =>
    dispatch(
      updateSelectAccount({
        manualPhase: undefined,
        manualAccountIndex: undefined,
        candidates: [],
        page: 0,
        totalCandidates: 0,
      }),
    );

  return (
    <RequestScreen
      title={
        <Translation
          id={`${texts}.${isAccountPhase || options.addressSelection === 'fullAccount' ? 'account' : 'address'}Title`}
        />
      }
      isDanger={isThief}
      isDeviceAsked={isBusy}
      footer={
        <Answers
          yes={`${texts}.share`}
          isDisabled={!isComplete || !areChecked || isBusy}
          isDanger={isThief}
        />
      }
    >
      {call.source && <Asker source={call.source} isThief={isThief} />}
      {accountTypeTabs.length > 1 && manualPhase !== 'address' && (
        <SegmentedControl
          isCompact
          options={accountTypeTabs.map(({ key: value, accountType }) => ({
            value,
            label: <Translation id={`${texts}.types.${accountType ?? 'custom'}` as never} />,
          }))}
          selectedValue={key}
          onValueChange={(value) => dispatch(connectPopupActions.setSelectedAccountKey(value))}
        />
      )}
      {getOpenTab(call).label && (
        <ForeignText before={<Translation id="moduleConnectPopup.asker.callsIt" />}>
          {getOpenTab(call).label ?? ''}
        </ForeignText>
      )}
      {manualPhase === 'address' && (
        <TextButton size="small" iconLeft="caretLeft" onPress={backToAccounts}>
          <Translation id={`${texts}.otherAccount`} />
        </TextButton>
      )}
      {rows.length > 0 ? (
        <RowsCard testID="@connect-popup/candidates">
          {rows.map((row) => (
            <CandidateRow
              key={row.accountIndex}
              row={row}
              name={
                manualPhase === 'address'
                  ? translate(`${texts}.address`, { number: row.accountIndex + 1 })
                  : `${getNetwork(symbol).name} #${row.accountIndex + 1}`
              }
              isLeading={isAccountPhase}
              isDisabled={isBusy}
              onChoose={() => choose(row)}
              onCheck={() => dispatch(connectPopupVerifySelectAccountThunk(row))}
            />
          ))}
        </RowsCard>
      ) : (
        <Text color="contentSecondary" textAlign="center">
          <Translation id={call.loadingKey ? `${texts}.loading` : `${texts}.empty`} />
        </Text>
      )}
      <HStack justifyContent="space-between" alignItems="center">
        <IconButton
          iconName="caretLeft"
          intent="neutral"
          priority="secondary"
          isDisabled={page === 0}
          accessibilityLabel={translate(`${texts}.previous`)}
          onPress={() => turnTo(page - 1)}
        />
        <Text variant="body-sm" color="contentSecondary" testID="@connect-popup/page">
          {page + 1}
        </Text>
        <IconButton
          iconName="caretRight"
          intent="neutral"
          priority="secondary"
          isDisabled={start + SELECT_ACCOUNT_PAGE_SIZE >= totalCandidates}
          accessibilityLabel={translate(`${texts}.next`)}
          onPress={() => turnTo(page + 1)}
        />
      </HStack>
      {!isComplete && maxCount > 1 && minCount > 1 && (
        <Text variant="body-sm" color="contentSecondary">
          <Translation id={`${texts}.atLeast`} values={{ count: minCount }} />
        </Text>
      )}
      {requireOnDeviceVerification && (
        <Text variant="body-sm" color="contentSecondary">
          <Translation id={`${texts}.mustCheck`} />
        </Text>
      )}
    </RequestScreen>
  );
}
