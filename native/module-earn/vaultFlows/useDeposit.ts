import { BigNumber } from '@korvel/utils';
import { useQueryClient } from '@tanstack/react-query';
import { getAllowanceAmountForLimit } from '@velto-common/allowances';
import {
  buildVaultCall,
  type DepositReadings,
  type DepositStep,
  getAccountTokenByContract,
  getDepositSteps,
  getGasReserve,
  getWrapAmount,
  hasPositiveContractTokenBalance,
  readForDeposit,
  readVaultOnChain,
  type VaultOnChain,
} from '@velto-common/earn';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import { selectSpendableAccount } from '@velto-common/send';
import type { Account } from '@velto-common/wallet-types';
import { convertAmountSubunitsToUnits } from '@velto-common/wallet-utils';
import { RootStackRoutes, YieldStackRoutes } from '@velto-native/navigation';
import { useState } from 'react';
import { useAmountForm } from './amounts';
import { useIsOutdated, useVaultFlow, type VaultFlow } from './useVaultFlow';
import { type NextStep, useVaultTransaction } from './useVaultTransaction';
import type { VaultOfAccount } from './VaultForm';

const ALL_STEPS: readonly DepositStep[] = ['wrap', 'approve', 'deposit'];

type Readings = DepositReadings & VaultOnChain;

/** Tells how much there is to deposit, in whole tokens. The network's own coins are wrapped on the way. */
function useDepositable(
  { account, tokens: { token }, isWrappedNative }: VaultOfAccount,
  { session, readings }: VaultFlow<Readings>,
  isMax: boolean,
) {
  const { key: accountKey, symbol } = account;
  // The chain tells of balances as the last block left them. Coins that were sent since can't be deposited as
  // well.
  const spendable = useSelector((state) => selectSpendableAccount(state, accountKey)) ?? account;
  const getHeld = (of: Account) =>
    getAccountTokenByContract(of, token.contractAddress)?.balance ?? 0;
  const leaving = new BigNumber(getHeld(account)).minus(getHeld(spendable));
  const held = readings.data?.tokenBalance;
  const tokenBalance = held && BigNumber.max(new BigNumber(held).minus(leaving), 0).toFixed();

  const feeInfo = useSelector((state) => selectConvertedNetworkFeeInfo(state, symbol));
  const reserve = BigNumber.min(
    feeInfo && isWrappedNative ? getGasReserve(feeInfo, ALL_STEPS) : 0,
    spendable.formattedBalance,
  );
  // If all was wrapped already, fees that fall meanwhile free a crumb, which isn't worth another signature.
  const isAllWrapped = isMax && session?.done.some(({ step }) => step === 'wrap');
  const spareCoins =
    isWrappedNative && !isAllWrapped ? new BigNumber(spendable.formattedBalance).minus(reserve) : 0;
  const maximum = tokenBalance && new BigNumber(tokenBalance).plus(spareCoins).toFixed();
  return { tokenBalance, reserve, maximum };
}

/** Reads for a deposit what the account has and allows, and once what the vault is. */
function useDepositFlow({ account, vault, tokens }: VaultOfAccount): VaultFlow<Readings> {
  const queries = useQueryClient();
  return useVaultFlow({
    flowType: 'deposit',
    account,
    vault,
    read: async (): Promise<Readings> => {
      const [onChain, readings] = await Promise.all([
        queries.fetchQuery({
          queryKey: ['vault', 'listing', account.key, vault.token, vault.outputToken],
          queryFn: () => readVaultOnChain(account, vault),
          networkMode: 'always',
          staleTime: Number.POSITIVE_INFINITY,
        }),
        readForDeposit(account, tokens),
      ]);
      return { ...readings, ...onChain };
    },
    isReadAgain: true,
  });
}

/** Finds the transactions that a deposit takes, and composes the next one. */
export function useDeposit(subject: VaultOfAccount, openPreview: () => void) {
  const { account, vault, tokens, isWrappedNative } = subject;
  const { key: accountKey, symbol: networkSymbol, descriptor: owner } = account;
  const { token, receiptToken } = tokens;
  const flow = useDepositFlow(subject);
  const { flowKey, session, isPending, readings } = flow;
  const [isMax, setIsMax] = useState(false);
  const [isUnlimited, setIsUnlimited] = useState(false);
  const { tokenBalance, reserve, maximum } = useDepositable(subject, flow, isMax);
  const { form, amount } = useAmountForm({
    asset: token,
    maximum: isPending ? undefined : maximum,
    startingAmount: session?.amount,
  });

  const { allowance, limit, isRevokeRequired = false, isAsListed = true } = readings.data ?? {};
  const isKnown = !!Number(amount) && tokenBalance !== undefined && allowance !== undefined;
  const wanted: DepositStep[] = isKnown
    ? getDepositSteps({
        ...{ amount, allowance, tokenBalance, isRevokeRequired, isWrappedNative },
        tokenContract: token.contractAddress,
      })
    : [];
  // A permission is of no use to a vault that is full. Where it has one already, the deposit itself is tried.
  const isTooMuch = limit !== undefined && new BigNumber(amount || 0).gt(limit);
  const isRefused = isTooMuch && wanted[0] !== 'deposit';
  const steps = isRefused ? [] : wanted;
  const getAmount = (step: DepositStep) => {
    if (step === 'wrap' && tokenBalance) return getWrapAmount(amount, tokenBalance);
    if (step !== 'approve') return amount;
    const limitType = isUnlimited ? 'unlimited' : 'minimal';
    const { allowanceAmount } = getAllowanceAmountForLimit({ amount, limitType, token });
    return convertAmountSubunitsToUnits(allowanceAmount, token.decimals);
  };
  const [step] = steps;
  const isOutdated = useIsOutdated(flow);
  const last = session?.done.at(-1)?.step;
  const next: NextStep | undefined =
    step && isAsListed && !isOutdated && !isPending && !readings.isPlaceholderData
      ? {
          step,
          amount: getAmount(step),
          typed: amount,
          isLast: step === 'deposit',
          call: buildVaultCall({
            ...{ step, owner, networkSymbol },
            amount: getAmount(step),
            vault: tokens,
          }),
        }
      : undefined;
  // A contract that may take coins can do so at once. One that is new to the account is judged before that.
  const isFirst = !hasPositiveContractTokenBalance(account, receiptToken.contractAddress);
  const isPreviewed = step === 'deposit' || (step === 'approve' && isFirst);
  const vaultTransaction = useVaultTransaction({
    flowKey,
    account,
    own: {
      name: RootStackRoutes.YieldNavigator,
      params: {
        screen: YieldStackRoutes.YieldDeposit,
        params: { accountKey, tokenContract: token.contractAddress, yieldId: vault.id },
      },
    },
    next,
    preview: isPreviewed ? openPreview : undefined,
  });
  return {
    ...{ flow, isAsListed, form, maximum, reserve, allowance, getAmount, isOutdated },
    amount: isRefused ? '' : amount,
    /** The vault takes less than there is. */
    limit: limit && maximum && new BigNumber(limit).lt(maximum) ? limit : undefined,
    // What the chain doesn't know of yet is not to be done again.
    steps: isOutdated ? steps.filter((one) => one !== last) : steps,
    ...{
      isFirst,
      otherName: readings.data?.otherName,
      isMax,
      setIsMax,
      isUnlimited,
      setIsUnlimited,
      vaultTransaction,
    },
  };
}
