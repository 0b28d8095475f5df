import { selectIsMevProtected } from '@velto-common/mev';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { pushAgainThunk, selectUnsettledSignings } from '@velto-common/send';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import { useToast } from '@velto-native/alerts';
import { BannerInline } from '@velto-native/atoms';
import { useFormatters } from '@velto-native/formatters';
import { Translation, useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { selectMaySendAgain } from './sendAgain';

const TEXTS = 'transactions.detail.unsettled';

type Props = { account: Account; transaction: AccountTransaction };

/** A server has had the payment and said nothing of use: it is neither sent nor failed. */
export function UnsettledNotice({ account, transaction: { txid } }: Props) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const { TimeFormatter } = useFormatters();
  const [isSending, setIsSending] = useState(false);
  const signing = useSelector((state) => selectUnsettledSignings(state, account.key)).find(
    ({ signed, hasArrived }) => signed.txid === txid && !hasArrived,
  );
  const isMevProtectionEnabled = useSelector(selectIsMevProtected);
  const maySendAgain = useSelector((state) => !!signing && selectMaySendAgain(state, signing));
  if (!signing) return null;

  const { validUntil: limit } = signing;
  const time = limit && ('time' in limit ? limit.time : limit.around);
  const sendAgain = async () => {
    setIsSending(true);
    // Time has passed since the button was drawn: drawn anew, it is gone.
    if (!selectMaySendAgain(getState(), signing)) return setIsSending(false);
    const sent = await dispatch(pushAgainThunk({ account, txid, isMevProtectionEnabled }));
    setIsSending(false);
    if (pushAgainThunk.fulfilled.match(sent)) return;
    const isOpen = sent.payload?.error === 'push-transaction-uncertain';
    showToast({ intent: 'warning', message: translate(`${TEXTS}.${isOpen ? 'open' : 'refused'}`) });
  };
  return (
    <BannerInline
      intent="warning"
      title={
        time ? (
          <Translation id={`${TEXTS}.until`} values={{ time: TimeFormatter.format(time) }} />
        ) : (
          <Translation id={`${TEXTS}.title`} />
        )
      }
      buttonLabel={maySendAgain ? <Translation id={`${TEXTS}.again`} /> : undefined}
      buttonProps={{ isLoading: isSending, isDisabled: isSending }}
      onButtonPress={sendAgain}
      testID="@transaction-detail/unsettled"
    />
  );
}
