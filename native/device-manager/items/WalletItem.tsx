/*
 * Draws one wallet as a radio row with its icon, its name and, where it is known, its total in
 * fiat money. The static session id in the device's state is the key to the wallet's accounts and
 * balance; without it the row still appears, but with no amount. The row changes nothing in the
 * store itself: a press goes to onPress, and the highlight follows once the selected device in the
 * store is this one.
 */
import { selectAccountsByDeviceState } from '@velto-common/accounts';
import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import { selectDeviceTotalFiatBalanceByDeviceState } from '@velto-native/device';
import { BaseCurrencyAmountFormatter } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { WalletName } from './WalletLabel';

/**
 * A selected row meets both conditions, because isSelected requires isSelectable. Both set the
 * border's width and colour, so the brand border stands after the neutral one that it replaces.
 */
const rowStyle = prepareNativeStyle<{ isSelected: boolean; isSelectable: boolean }>(
  ({ colors, borders, spacings }, { isSelected, isSelectable }) => ({
    justifyContent: 'center',
    minHeight: 60,
    paddingVertical: spacings.sp8,
    borderRadius: borders.radii.r12,
    extend: [
      {
        condition: isSelectable,
        style: {
          paddingHorizontal: spacings.sp16,
          backgroundColor: colors.surfaceFillRaised,
          borderWidth: borders.widths.small,
          borderColor: colors.borderNeutral,
        },
      },
      {
        condition: isSelected,
        style: { borderWidth: borders.widths.large, borderColor: colors.borderBrand },
      },
    ],
  }),
);

type Props = { device?: KorvelDevice; onPress?: () => void; isSelectable?: boolean };

export function WalletItem({ device, onPress, isSelectable = true }: Props) {
  const { applyStyle } = useNativeStyles();
  const wallet = device?.state?.staticSessionId;
  // Wallets of one device share its id, so the instance has to match as well; by id alone all of
  // them would look selected. A row that can't be selected is not highlighted either.
  const isSelected = useSelector((state) => {
    const selected = selectSelectedDevice(state);
    return isSelectable && selected?.id === device?.id && selected?.instance === device?.instance;
  });
  const total = useSelector((state) => {
    const accounts = wallet ? selectAccountsByDeviceState(state, wallet) : [];
    // A wallet that was never looked into has no balance, not even zero.
    if (!wallet || !accounts.length) return undefined;
    // With a failed account a sum of zero becomes undefined and no amount is drawn, while a sum of
    // 12 is shown in spite of the failure. A zero with no failed account is shown too, since the
    // sum is an object and so passes the truth test in the trailing slot.
    const sum = selectDeviceTotalFiatBalanceByDeviceState(state, wallet);
    // What could not be read may hold something.
    return sum?.isZero() && accounts.some(isAccountFailed) ? undefined : sum;
  });
  // Stands below the hooks, which React needs to run in the same order on each render, whether or
  // not there is a device.
  if (!device) return null;
  return (
    <PressableOpacity
      role="radio"
      aria-checked={isSelected}
      disabled={!isSelectable}
      onPress={onPress}
      style={applyStyle(rowStyle, { isSelected, isSelectable })}
      testID={`@device-manager/wallet/${device.id}/${device.walletNumber ?? 0}`}
    >
      <ListRow
        icon={
          <Icon
            name={device.useEmptyPassphrase ? 'wallet' : 'password'}
            color={isSelected ? 'contentBrand' : 'contentSecondary'}
          />
        }
        trailing={total && <BaseCurrencyAmountFormatter value={total} />}
      >
        <Text variant="body-md-strong">
          <WalletName device={device} />
        </Text>
      </ListRow>
    </PressableOpacity>
  );
}
