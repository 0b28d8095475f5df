import type { Account } from '@velto-common/wallet-types';
import { Text } from '@velto-native/atoms';
import { useWatch } from '@velto-native/forms';
import { type ReactNode, useState } from 'react';
import { EarnAmountInput, EarnMaxSwitch, useSetEarnAmount } from '../../components/EarnAmountInput';
import type { StakingForm } from './useStakingForm';

type Props = {
  account: Account;
  stakingForm: StakingForm;
  maximum: string;
  /** The switch for all there is calls this as well. */
  onMax?: () => void;
  /** These words tell what there is to take from. */
  children: ReactNode;
};

/** Asks how much, by typing or by taking all there is. The field stands inside the form. */
export function StakingAmount({ account, stakingForm, maximum, onMax, children }: Props) {
  const { symbol } = account;
  const { unit, decimals } = stakingForm;
  const setAmount = useSetEarnAmount({ symbol });
  const [wasMaxChosen, setWasMaxChosen] = useState(false);
  const isMax = useWatch({ name: 'amount' }) === maximum && wasMaxChosen;
  return (
    <EarnAmountInput
      symbol={symbol}
      unit={unit}
      decimals={decimals}
      onEdit={() => setWasMaxChosen(false)}
      trailing={
        <EarnMaxSwitch
          isChecked={isMax}
          isDisabled={!Number(maximum)}
          onChange={(isChecked) => {
            setWasMaxChosen(isChecked);
            if (isChecked) onMax?.();
            setAmount(isChecked ? maximum : '');
          }}
          testID="@staking/amount/max"
        />
      }
      testID="@staking/amount"
    >
      <Text variant="body-sm" color="contentSecondary">
        {children}
      </Text>
    </EarnAmountInput>
  );
}
