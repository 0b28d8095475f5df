import { getOpenTab } from '@velto-common/connect-popup';
import { getNetwork } from '@velto-common/wallet-config';
import { ForeignText, RowsCard, SegmentedControl, Text, TextButton } from '@velto-native/atoms';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { Answers } from '../requests/Answers';
import type { CallIn } from '../requests/callIn';
import { RequestScreen } from '../requests/RequestScreen';
import { CandidateRow } from './CandidateRow';
import { PageTurner } from './PageTurner';
import { useSelection } from './useSelection';

const texts = 'moduleConnectPopup.selection';

type CallProps = { call: CallIn<'select-account'> };
type Selection = ReturnType<typeof useSelection>;

/** Kinds of accounts. The other app may have named one of its own. */
function Tabs({ call, onOpen }: CallProps & { onOpen: (key: string) => void }) {
  const { accountTypeTabs } = call.options;
  const { key, label } = getOpenTab(call);
  const tabs = accountTypeTabs.map(({ key: value, accountType = 'custom' }) => ({
    value,
    label: <Translation id={`${texts}.types.${accountType}` as TranslationKey} />,
  }));
  return (
    <>
      {tabs.length > 1 && call.manualPhase !== 'address' && (
        <SegmentedControl isCompact options={tabs} selectedValue={key} onValueChange={onOpen} />
      )}
      {label && (
        <ForeignText before={<Translation id="moduleConnectPopup.asker.callsIt" />}>
          {label}
        </ForeignText>
      )}
    </>
  );
}

function Candidates({ call, selection }: CallProps & { selection: Selection }) {
  const { translate } = useTranslate();
  const { rows, isAddressPhase, isAccountPhase, isBusy, choose, check } = selection;
  if (!rows.length)
    return (
      <Text color="contentSecondary" textAlign="center">
        <Translation id={call.loadingKey ? `${texts}.loading` : `${texts}.empty`} />
      </Text>
    );
  const getName = (number: number) =>
    isAddressPhase
      ? translate(`${texts}.address`, { number })
      : `${getNetwork(call.options.symbol).name} #${number}`;
  return (
    <RowsCard testID="@connect-popup/candidates">
      {rows.map((row) => (
        <CandidateRow
          key={row.accountIndex}
          row={row}
          name={getName(row.accountIndex + 1)}
          isLeading={isAccountPhase}
          isDisabled={isBusy}
          onChoose={() => choose(row)}
          onCheck={() => check(row)}
        />
      ))}
    </RowsCard>
  );
}

const Note = ({ id, count }: { id: 'atLeast' | 'mustCheck'; count?: number }) => (
  <Text variant="body-sm" color="contentSecondary">
    <Translation id={`${texts}.${id}`} values={{ count }} />
  </Text>
);

/** The user picks accounts or addresses, five at a time, for the app that asks. */
export function SelectAccountRequest({ call }: CallProps) {
  const isThief = useIsThief(call.source);
  const selection = useSelection(call);
  const { isAccountPhase, isAddressPhase, isBusy, isComplete, isShareable } = selection;
  const { addressSelection, minCount, maxCount, requireOnDeviceVerification } = call.options;
  const what = isAccountPhase || addressSelection === 'fullAccount' ? 'account' : 'address';
  return (
    <RequestScreen
      title={<Translation id={`${texts}.${what}Title`} />}
      isDanger={isThief}
      isDeviceAsked={isBusy}
      footer={
        <Answers yes={`${texts}.share`} isDisabled={!isShareable || isBusy} isDanger={isThief} />
      }
    >
      {call.source && <Asker source={call.source} isThief={isThief} />}
      <Tabs call={call} onOpen={selection.openTab} />
      {isAddressPhase && (
        <TextButton size="small" iconLeft="caretLeft" onPress={selection.backToAccounts}>
          <Translation id={`${texts}.otherAccount`} />
        </TextButton>
      )}
      <Candidates call={call} selection={selection} />
      <PageTurner page={call.page} isLast={selection.isLastPage} onTurn={selection.turnTo} />
      {!isComplete && maxCount > 1 && minCount > 1 && <Note id="atLeast" count={minCount} />}
      {requireOnDeviceVerification && <Note id="mustCheck" />}
    </RequestScreen>
  );
}
