import { useSelector } from '@velto-common/redux-utils';
import { type Signing, selectHandedOverTxid, selectSigning } from '@velto-common/send';
import { useEffect, useRef } from 'react';

/** Follows the transaction under review. One that was signed elsewhere and never sent has no business here. */
export function useOwnSigning(isOwn: (signing: Signing) => boolean) {
  const signing = useSelector((state) => {
    const found = selectSigning(state);
    return found && isOwn(found) ? found : undefined;
  });
  const txid = useSelector((state) => selectHandedOverTxid(state));
  // The id is kept for the way out, which ends what the store has of the review.
  const handedOver = useRef<string>(undefined);
  useEffect(() => {
    if (signing) handedOver.current = txid;
  }, [signing, txid]);
  return { isSigned: signing?.signed !== undefined, handedOver };
}
