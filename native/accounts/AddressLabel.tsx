import { useSelector } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { Text, type TextProps } from '@velto-native/atoms';
import { selectIsLabellingAllowed, selectVeltoSyncAddressLabel } from './syncedLabels';

type AddressLabelProps = Omit<TextProps, 'children'> & {
  address: string;
  deviceStaticSessionId: StaticSessionId;
};

/** What the user calls an address, if anything. */
export function AddressLabel({ address, deviceStaticSessionId, ...props }: AddressLabelProps) {
  const label = useSelector(
    (state) =>
      selectIsLabellingAllowed(state) &&
      selectVeltoSyncAddressLabel(state, deviceStaticSessionId, address),
  );
  return label ? <Text {...props}>{label}</Text> : null;
}
