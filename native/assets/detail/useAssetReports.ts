import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useMemo } from 'react';
import type { AssetPriceChartRange } from '../price/priceHistory';
import { useAssetRoute } from './useAssetRoute';

type CopiedType = 'contractAddress' | 'fingerprint' | 'policyId';

/** Tells what people do on the page of an asset. */
export function useAssetReports() {
  const { analytics } = useServices(injectNativeAnalytics);
  const { networkSymbol, tokenContract: contractAddress = '' } = useAssetRoute();
  return useMemo(() => {
    const asset = { networkSymbol, contractAddress };
    const reportAction = (action: 'more-menu' | 'show-token') =>
      analytics.report({ type: events.assetsActionsEvent.name, payload: { action, ...asset } });
    return {
      menuOpened: () => reportAction('more-menu'),
      tokenShown: () => reportAction('show-token'),
      rangeChosen: (timeframe: AssetPriceChartRange) =>
        analytics.report({
          type: events.assetsTimeframeChangeEvent.name,
          payload: { timeframe, ...asset },
        }),
      transactionOpened: () =>
        analytics.report({
          type: events.assetsTransactionDetailEvent.name,
          payload: { networkSymbol },
        }),
      copied: (type: CopiedType) =>
        analytics.report({
          type: events.appCopyToClipboardEvent.name,
          payload: { from: 'asset-detail', type },
        }),
      explorerOpened: () =>
        analytics.report({
          type: events.appExternalLinkEvent.name,
          payload: { from: 'asset-detail', type: 'viewInExplorer' },
        }),
    };
  }, [analytics, networkSymbol, contractAddress]);
}
