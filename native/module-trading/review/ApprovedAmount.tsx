import { writeDecimal } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { readApproval } from '@velto-common/allowances';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import {
  convertAmountSubunitsToUnits,
  findToken,
  isAllowanceUnlimited,
} from '@velto-common/wallet-utils';
import { Text } from '@velto-native/atoms';
import { useFormattersConfig } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { getTokenSymbolLabel } from '@velto-native/tokens';

type ApprovedAmountProps = { accountKey: AccountKey; tokenContract?: string; data: string };

/** What the call allows, as its bytes say. */
export function ApprovedAmount({ accountKey, tokenContract, data }: ApprovedAmountProps) {
  const { locale } = useFormattersConfig();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const token = findToken(account?.tokens, tokenContract);
  const approval = readApproval({ to: tokenContract, data });
  if (!token || !approval) return null;
  const amount = convertAmountSubunitsToUnits(approval.amount, token.decimals);
  return (
    <Text variant="body-md-strong">
      {isAllowanceUnlimited({ amount, decimals: token.decimals }) ? (
        <Translation id="moduleTrading.tradingExchangeApprovalScreen.unlimitedLabel" />
      ) : (
        `${writeDecimal(amount, { locale })} ${getTokenSymbolLabel(token, false)}`
      )}
    </Text>
  );
}
