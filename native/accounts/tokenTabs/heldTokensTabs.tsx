// The tabs with what an account holds.
import { useSelector } from '@velto-common/redux-utils';
import type { AccountToken } from '@velto-common/wallet-types';
import { CenteredTitleHeader } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { useMemo } from 'react';
import { selectAccountListSections } from '../accountSelectors';
import { selectTokensInOrder } from '../tokenGroups';
import { TokenList, type TokenListRow, type TokenTabProps } from './TokenList';

const toRows = (tokens: readonly AccountToken[]): TokenListRow[] =>
  tokens.map(({ contract, symbol }) => ({ type: 'token', contract, symbol }));

type ActiveTokensTabProps = TokenTabProps & { isStakingDisplayed: boolean };

export function ActiveTokensTab({ isStakingDisplayed, ...props }: ActiveTokensTabProps) {
  const { accountKey } = props;
  const tokens = useSelector((state) => selectTokensInOrder(state, accountKey, 'active'));
  const sections = useSelector((state) => selectAccountListSections(state, accountKey));
  const rows = useMemo(() => {
    const staking = sections?.find((section) => section.type === 'staking');
    return [
      { type: 'coin' as const },
      ...(isStakingDisplayed && staking
        ? [{ type: 'staking' as const, stakingCryptoBalance: staking.stakingCryptoBalance }]
        : []),
      ...toRows(tokens),
    ];
  }, [tokens, sections, isStakingDisplayed]);
  return <TokenList {...props} rows={rows} rates={isStakingDisplayed ? 'inactive' : undefined} />;
}

const EmptyTab = ({ id }: { id: TranslationKey }) => (
  <CenteredTitleHeader subtitle={<Translation id={id} />} />
);

export function DefiTokensTab(props: TokenTabProps) {
  const tokens = useSelector((state) => selectTokensInOrder(state, props.accountKey, 'defi'));
  const rows = useMemo(() => toRows(tokens), [tokens]);
  return (
    <TokenList
      {...props}
      rows={rows}
      rates="active"
      emptyState={<EmptyTab id="moduleAccountManagement.accountOverview.noDefiTokens" />}
    />
  );
}

/** What the user hid, and apart from it what nobody vouches for. */
export function HiddenTokensTab(props: TokenTabProps) {
  const { accountKey } = props;
  const hidden = useSelector((state) => selectTokensInOrder(state, accountKey, 'manuallyHidden'));
  const unknown = useSelector((state) => selectTokensInOrder(state, accountKey, 'unrecognized'));
  const rows = useMemo(() => {
    const group = (id: 'hiddenByUser' | 'unrecognized', tokens: readonly AccountToken[]) =>
      tokens.length
        ? [
            {
              type: 'heading' as const,
              id,
              title: <Translation id={`moduleAccountManagement.accountOverview.${id}`} />,
            },
            ...toRows(tokens),
          ]
        : [];
    return [...group('hiddenByUser', hidden), ...group('unrecognized', unknown)];
  }, [hidden, unknown]);
  return (
    <TokenList
      {...props}
      rows={rows}
      emptyState={<EmptyTab id="moduleAccountManagement.accountOverview.noHiddenTokens" />}
    />
  );
}
