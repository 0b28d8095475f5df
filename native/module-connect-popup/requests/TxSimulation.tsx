import {
  connectPopupActions,
  type PopupSimulation,
  useTxSimulationPopupCall,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import {
  getGasLimitFromGasEstimation,
  type TxSimulation as Simulation,
  useTxSimulation,
} from '@velto-common/tx-simulation';
import type { Account } from '@velto-common/wallet-types';
import { AccountLabel } from '@velto-native/accounts';
import { SectionHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { SimulationView } from '@velto-native/tx-simulation';

const texts = 'moduleConnectPopup.signing';

/** Raises the gas where the other app has left too little for what it wants. */
function useApplyFee(popup: PopupSimulation | undefined, gasLimit: string | undefined) {
  const dispatch = useDispatch();
  return () => {
    if (!popup?.isFeeApplied || !gasLimit || popup.action.method !== 'ethereumSignTransaction')
      return;
    const { transaction } = popup.action.payload;
    if (BigInt(gasLimit) <= BigInt(transaction.gasLimit || 0)) return;
    const { maxFeePerGas, maxPriorityFeePerGas, gasPrice } = transaction;
    const price =
      maxFeePerGas && maxPriorityFeePerGas
        ? { maxFeePerGas, maxPriorityFeePerGas }
        : gasPrice && { gasPrice };
    if (price)
      dispatch(connectPopupActions.setSelectedFee({ selectedFee: { gasLimit, ...price } }));
  };
}

/** The simulation of what is to be signed, and what follows from it for the fee. */
export function usePopupSimulation() {
  const popup = useTxSimulationPopupCall();
  const simulation = useTxSimulation(popup?.action);
  const { data, isLoading = false } = simulation?.txSimulationQuery ?? {};
  const applyFee = useApplyFee(popup, getGasLimitFromGasEstimation(data?.payload.gasEstimation));
  return { isWanted: popup !== undefined, simulation, data, isLoading, applyFee };
}

type TxSimulationProps = { simulation: Simulation | undefined; account?: Account };

export const TxSimulation = ({ simulation, account }: TxSimulationProps) => (
  <VStack spacing="sp8">
    <SectionHeader
      title={
        account ? (
          <Translation
            id={`${texts}.changesIn`}
            values={{
              account: (
                <AccountLabel
                  key="account"
                  account={account}
                  variant="body-sm"
                  color="contentSecondary"
                />
              ),
            }}
          />
        ) : (
          <Translation id={`${texts}.changes`} />
        )
      }
    />
    <SimulationView simulation={simulation} />
  </VStack>
);
