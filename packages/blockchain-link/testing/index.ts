export type {
  KestrixAccount,
  KestrixEvents,
  KestrixServerInfo,
  KestrixToken,
  KestrixTokenTransfer,
  KestrixTransaction,
  KestrixUtxo,
  KestrixVinVout,
} from '../kestrix/wire';
export { openNodeStream } from './nodeStreams';
