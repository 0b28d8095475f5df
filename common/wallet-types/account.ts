import type {
  AccountAddresses,
  BackendType,
  CardanoStakingInfo,
  LinkAccountInfo,
  LinkAccountMisc,
  LinkTokenInfo,
  LinkUtxo,
} from '@korvel/blockchain-link-types';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import type { AmountInSubunits, AmountInUnits } from './amounts';
import type { StaticSessionId } from './device';

/** Descriptor, network symbol and wallet of an account, joined by "-". */
export type AccountKey = string;

export type AccountBackendType = BackendType | 'coinjoin';

/** Balances of tokens are whole tokens here; a backend answers them in the smallest unit. */
export type AccountToken = LinkTokenInfo;

export type AccountHistory = Omit<LinkAccountInfo['history'], 'transactions'>;

type Page = LinkAccountInfo['page'];

type MiscOf<Fields extends keyof LinkAccountMisc> = Pick<LinkAccountMisc, Fields>;
type Sure<Fields extends keyof LinkAccountMisc> = Required<MiscOf<Fields>>;

/** What an account keeps beyond the fields that all have, by its chain family. */
export type AccountSpecific =
  | { networkType: 'bitcoin'; misc?: undefined; page?: Page }
  | {
      networkType: 'ethereum';
      misc: Sure<'nonce'> &
        MiscOf<
          | 'confirmedNonce'
          | 'contractInfo'
          | 'stakingPools'
          | 'addressAliases'
          | 'olderHistoryFrom'
          | 'historyCoveredSince'
          | 'historySearchedTo'
        >;
      page?: Page;
    }
  | {
      networkType: 'ripple';
      misc: Sure<'sequence' | 'reserve'>;
      marker?: LinkAccountInfo['marker'];
    }
  | { networkType: 'cardano'; misc: { staking: CardanoStakingInfo }; page?: Page }
  | {
      networkType: 'solana';
      misc: MiscOf<
        'rent' | 'solStakingAccounts' | 'solExternalStakingAccounts' | 'solEpoch' | 'owner'
      >;
      page?: Page;
    }
  | {
      networkType: 'stellar';
      misc: Sure<'stellarSequence' | 'baseReserve' | 'reserve'> &
        MiscOf<'stellarUnreadableContracts'>;
      stellarCursor?: LinkAccountInfo['stellarCursor'];
    }
  | { networkType: 'tron'; misc: MiscOf<'tronResources' | 'contractInfo'>; page?: Page };

export type AccountBase = {
  key: AccountKey;
  /** The wallet that the account belongs to. */
  deviceState: StaticSessionId;
  /** An extended public key, "tr(…" for taproot, or an address. */
  descriptor: string;
  symbol: NetworkSymbol;
  accountType: AccountType;
  /** From 0, within its network and account type. */
  index: number;
  path: string;
  backendType?: AccountBackendType;
  visible: boolean;
  failed?: boolean;
  error?: string;
  empty: boolean;
  balance: AmountInSubunits;
  availableBalance: AmountInSubunits;
  /** The available balance in whole coins. */
  formattedBalance: AmountInUnits;
  tokens?: AccountToken[];
  addresses?: AccountAddresses;
  utxo?: LinkUtxo[];
  history: AccountHistory;
  unlockPath?: { address_n: number[]; mac?: string };
  accountLabel?: string;
  metadata?: Record<string, unknown>;
};

export type Account = AccountBase & AccountSpecific;

/** The account of one chain family, once its `networkType` is known. */
export type AccountOf<Type extends AccountSpecific['networkType']> = AccountBase &
  Extract<AccountSpecific, { networkType: Type }>;

/** What an account is created from. */
export type AccountPayload = {
  deviceState: StaticSessionId;
  symbol: NetworkSymbol;
  index: number;
  accountType: AccountType;
  path: string;
  backendType?: AccountBackendType;
  accountInfo: LinkAccountInfo;
  visible: boolean;
  failed?: boolean;
  error?: string;
};
