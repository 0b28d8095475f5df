import { useTxSimulationPopupCall } from '@velto-common/connect-popup';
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

/** The simulation of what is to be signed, and the gas that it takes. */
export function usePopupSimulation() {
  const popup = useTxSimulationPopupCall();
  const simulation = useTxSimulation(popup?.action);
  const { data, isLoading = false } = simulation?.txSimulationQuery ?? {};
  const gas = getGasLimitFromGasEstimation(data?.payload.gasEstimation);
  return { isWanted: popup !== undefined, simulation, data, isLoading, gas };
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
