import type { MessagesSchema } from '@korvel/messages';
import { findBackend } from '../../backend/BlockchainLink';
import type { CoinInfo } from '../../data/coinInfo';

const VERSION = 5;
const VERSION_GROUP_ID = 0x26a7270a;
/** For when no backend tells which rules are in force. */
const BRANCH_ID = 0x77190ad9;

export type ZcashOptions = Pick<
  MessagesSchema.SignTx,
  'overwintered' | 'version' | 'version_group_id' | 'branch_id'
>;

export function applyZcashSignTxDefaultsIfZcash<Options extends ZcashOptions>(
  options: Options,
  { shortcut }: Pick<CoinInfo, 'shortcut'>,
): Options {
  if (shortcut !== 'ZEC' && shortcut !== 'TAZ') return options;
  options.overwintered ??= true;
  options.version ??= VERSION;
  options.version_group_id ??= VERSION_GROUP_ID;
  options.branch_id ??= findBackend(shortcut)?.serverInfo?.consensusBranchId ?? BRANCH_ID;
  return options;
}
