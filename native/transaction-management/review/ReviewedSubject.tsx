import { exhaustive } from '@korvel/utils';
import { selectSigning } from '@velto-common/send';
import { useReviewed } from './context';
import { SignedDataReview, SignedMessageReview } from './signedContents';
import { TransactionReviewOutputsList } from './TransactionReviewOutputsList';

/** What the device was asked to sign, whichever kind of thing that is. */
export function ReviewedSubject({ visibleHeight }: { visibleHeight?: number }) {
  const what = useReviewed(selectSigning)?.what;
  if (!what) return null;
  switch (what.kind) {
    case 'transaction':
      return <TransactionReviewOutputsList visibleHeight={visibleHeight} />;
    case 'typedData':
      return <SignedDataReview {...what} />;
    case 'message':
      return <SignedMessageReview {...what} />;
    default:
      return exhaustive(what);
  }
}
