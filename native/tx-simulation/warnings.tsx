import { BannerFull, type BannerFullProps, CheckRow } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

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
