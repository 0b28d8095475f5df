import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { findToken } from '@velto-common/wallet-utils';
import { BannerInline } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, StellarManageTokenStackRoutes } from '@velto-native/navigation';
import type { AssetProps } from './graph';

/** A token of which nothing is left still binds a part of the balance. */
export function StellarTokenActions({ accountKey, tokenContract }: AssetProps) {
  const navigation = useNavigation();
  const { CryptoAmountFormatter } = useFormatters();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const token = findToken(account?.tokens, tokenContract);
  if (!tokenContract || account?.networkType !== 'stellar') return null;
  if (token?.standard !== 'STELLAR-CLASSIC' || Number(token.balance ?? 0) > 0) return null;
  const { symbol, misc } = account;
  return (
    <BannerInline
      intent="info"
      title={
        <Translation
          id="moduleStellarToken.deactivation.offer"
          values={{
            tokenSymbol: token.symbol,
            reserve: CryptoAmountFormatter.format(misc.baseReserve, { symbol, isBalance: false }),
          }}
        />
      }
      buttonLabel={
        <Translation
          id="moduleStellarToken.deactivation.confirm"
          values={{ tokenSymbol: token.symbol }}
        />
      }
      onButtonPress={() =>
        navigation.navigate(RootStackRoutes.StellarManageTokenStack, {
          screen: StellarManageTokenStackRoutes.DeactivationFee,
          params: { accountKey, tokenContract },
        })
      }
      testID="@account-detail/switch-off-token"
    />
  );
}
