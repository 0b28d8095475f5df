import {
  computeGasFeeInWei,
  type SimulatedEvmTransaction,
  useHasSufficientFundsForGas,
} from '@velto-common/tx-simulation';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import { BannerFull, type BannerFullProps, CheckRow } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';

type TxSimulationRiskBannerProps = Pick<BannerFullProps, 'title' | 'description' | 'intent'> & {
  disclaimerAccepted: boolean;
  setDisclaimerAccepted: (isAccepted: boolean) => void;
};

/** A risk that the user may take all the same, with a tick of its own. */
export const TxSimulationRiskBanner = ({
  disclaimerAccepted,
  setDisclaimerAccepted,
  ...banner
}: TxSimulationRiskBannerProps) => (
  <BannerFull
    {...banner}
    iconName={banner.intent === 'critical' ? 'warningOctagon' : undefined}
    testID="@tx-simulation/risk"
  >
    <CheckRow
      isChecked={disclaimerAccepted}
      onChange={() => setDisclaimerAccepted(!disclaimerAccepted)}
      testID="@tx-simulation/accept-risk"
    >
      <Translation id="moduleConnectPopup.simulation.disclaimerOverride" />
    </CheckRow>
  </BannerFull>
);

type EvmInsufficientGasWarningProps = {
  /** Of the network's own coin, in wei. */
  accountBalance: string;
  gasLimit: string;
  networkSymbol: NetworkSymbol;
  transaction: Pick<SimulatedEvmTransaction, 'maxFeePerGas' | 'gasPrice'>;
};

export function EvmInsufficientGasWarning({
  accountBalance,
  gasLimit,
  networkSymbol,
  transaction,
}: EvmInsufficientGasWarningProps) {
  const price = transaction.maxFeePerGas ?? transaction.gasPrice;
  const fee = price ? computeGasFeeInWei(gasLimit, price) : undefined;
  const isEnough = useHasSufficientFundsForGas(fee, accountBalance);
  if (isEnough) return null;
  return (
    <BannerFull
      intent="warning"
      title={
        <Translation
          id="transactionManagement.precomposedTransaction.errors.amountNotEnoughCurrencyFee"
          values={{ networkDisplaySymbol: getNetworkDisplaySymbol(networkSymbol) }}
        />
      }
    />
  );
}
