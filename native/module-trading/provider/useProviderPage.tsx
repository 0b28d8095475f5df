import type { ProviderForm, TradingType } from '@velto-common/trading';
import { BannerInline, Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useCallback, useRef, useState } from 'react';
import { type ProviderPageEnd, useBrowserAuth } from './useBrowserAuth';

const TEXTS = 'moduleTrading.sale';

/** The `returnLink` comes from `buildTradingUrl`. */
type Page = { form: ProviderForm; returnLink: string };

type ProviderPageOptions = {
  type: TradingType;
  /** The callback runs once the page is gone and the app is in front again, however it went. */
  onBack: () => unknown;
  /** A refused page isn't one to send anybody to. */
  onRefused?: () => void;
};

/**
 * An order may have to pass a page of the provider's first. The page opens by itself, but not again after the user has
 * closed it, perhaps by mistake: then, and where a browser wants a press of its own, a button waits.
 */
export function useProviderPage({ type, onBack, onRefused }: ProviderPageOptions) {
  const [waiting, setWaiting] = useState<Page>();
  const lastEnd = useRef<ProviderPageEnd>(undefined);
  const { openPage } = useBrowserAuth({ type, onBack });
  const open = useCallback(
    async (page: Page) => {
      setWaiting(undefined);
      const end = await openPage(page);
      lastEnd.current = end;
      if (end === 'blocked' || end === 'closed') setWaiting(page);
      if (end === 'refused') onRefused?.();
    },
    [openPage, onRefused],
  );
  const showPage = useCallback(
    (page: Page) => (lastEnd.current === 'closed' ? setWaiting(page) : void open(page)),
    [open],
  );
  return { showPage, openWaitingPage: waiting && (() => open(waiting)) };
}

type OfProvider = { companyName: string };

export const ProviderPageBanner = ({ companyName }: OfProvider) => (
  <BannerInline
    intent="info"
    title={<Translation id={`${TEXTS}.waitsForPage`} values={{ companyName }} />}
  />
);

export const ProviderPageButton = ({
  companyName,
  onPress,
  testID,
}: OfProvider & { onPress: () => void; testID: string }) => (
  <Button isFullWidth iconRight="arrowSquareOut" onPress={onPress} testID={testID}>
    <Translation id={`${TEXTS}.openPage`} values={{ companyName }} />
  </Button>
);
