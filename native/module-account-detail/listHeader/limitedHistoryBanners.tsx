// Some networks forget old payments, or tell of them slowly.
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { BannerFull } from '@velto-native/atoms';
import {
  selectIsSolanaLimitedHistoryBannerClosed,
  selectIsStellarLimitedHistoryBannerClosed,
  setIsSolanaLimitedHistoryBannerClosed,
  setIsStellarLimitedHistoryBannerClosed,
} from '@velto-native/banners';
import { Translation } from '@velto-native/intl';

type LimitedHistoryBannerProps = {
  id: 'stellarLimitedHistoryBanner' | 'solanaLimitedHistoryBanner';
  onClose: () => void;
};

const LimitedHistoryBanner = ({ id, onClose }: LimitedHistoryBannerProps) => (
  <BannerFull
    intent="info"
    iconName="warningCircle"
    marginHorizontal="sp16"
    title={<Translation id={`banner.${id}.title`} />}
    description={<Translation id={`banner.${id}.description`} />}
    primaryButtonLabel={<Translation id={`banner.${id}.confirmButton`} />}
    onPressPrimaryButton={onClose}
    testID={`@account-detail/${id}`}
  />
);

export function StellarLimitedHistoryBanner() {
  const dispatch = useDispatch();
  const close = () => dispatch(setIsStellarLimitedHistoryBannerClosed());
  return useSelector(selectIsStellarLimitedHistoryBannerClosed) ? null : (
    <LimitedHistoryBanner id="stellarLimitedHistoryBanner" onClose={close} />
  );
}

export function SolanaLimitedHistoryBanner() {
  const dispatch = useDispatch();
  const close = () => dispatch(setIsSolanaLimitedHistoryBannerClosed());
  return useSelector(selectIsSolanaLimitedHistoryBannerClosed) ? null : (
    <LimitedHistoryBanner id="solanaLimitedHistoryBanner" onClose={close} />
  );
}
