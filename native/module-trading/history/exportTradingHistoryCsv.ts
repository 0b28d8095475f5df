import { type SaveFileResult, saveFile } from '@velto-native/files';

export type TradingHistoryCsvExportResult = SaveFileResult;

const buildFileName = (): string =>
  `trade-history-${new Date().toISOString().replace(/[:.]/g, '-')}.csv`;

export const exportTradingHistoryCsv = (text: string): Promise<TradingHistoryCsvExportResult> =>
  saveFile({ name: buildFileName(), mediaType: 'text/csv', text });
