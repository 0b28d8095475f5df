import { type ConnectResponse, type SelectedAccount, TypedError } from '@korvel/connect';
import { getNetworkOptional } from '@velto-common/wallet-config';
import { getAvailableAccountTypes } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import type { AccountTypeTab, SelectAccountOptions } from '../state/activeCall';
import { selectConnectPopupCallWithState } from '../state/selectors';
import { connectPopupActions } from '../state/slice';
import { CommonPopupFlow } from './CommonPopupFlow';

type CustomType = { bip43Path: string; label: string };
type Bounds = { minCount?: number; maxCount?: number };
/** The library has checked them by now. */
type Request = {
  coin: string;
  selectionType?: 'single' | 'multi' | Bounds;
  accountType?: (AccountType | CustomType)[];
  addressSelection?: string;
  requireOnDeviceVerification?: boolean;
};

function listTabs(symbol: NetworkSymbol, wanted: Request['accountType']): AccountTypeTab[] {
  const offered = getAvailableAccountTypes(symbol);
  const toTab = ({ accountType, bip43Path }: (typeof offered)[number]): AccountTypeTab => ({
    key: accountType,
    accountType,
    bip43Path,
  });
  if (!wanted?.length) return offered.map(toTab);
  return wanted.flatMap((one, place): AccountTypeTab[] => {
    if (typeof one === 'object')
      return [{ key: `custom-${place}`, bip43Path: one.bip43Path, label: one.label }];
    const found = offered.find(({ accountType }) => accountType === one);
    return found ? [toTab(found)] : [];
  });
}

function readBounds(selectionType: Request['selectionType'] = 'single') {
  if (selectionType === 'single') return { minCount: 1, maxCount: 1 };
  const { minCount = 1, maxCount = Number.MAX_SAFE_INTEGER } =
    selectionType === 'multi' ? {} : selectionType;
  return { minCount, maxCount };
}

/** The user picks accounts or addresses for the other app. */
export class SelectAccount extends CommonPopupFlow {
  private readOptions(): SelectAccountOptions {
    const request = this.payload as Request;
    const symbol = getNetworkOptional(request.coin.toLowerCase())?.symbol;
    const accountTypeTabs = symbol ? listTabs(symbol, request.accountType) : [];
    if (!symbol || !accountTypeTabs.length)
      throw TypedError('Method_InvalidParameter', 'This app has no such accounts.');
    return {
      symbol,
      accountTypeTabs,
      addressSelection: request.addressSelection ?? 'fullAccount',
      requireOnDeviceVerification: request.requireOnDeviceVerification === true,
      ...readBounds(request.selectionType),
    };
  }

  override async run(): Promise<ConnectResponse> {
    const options = this.readOptions();
    this.dispatch(connectPopupActions.selectAccount({ options }));
    await this.waitForUser();
    return { success: true, payload: this.readChoice(options) };
  }

  private readChoice(options: SelectAccountOptions): SelectedAccount[] {
    const call = selectConnectPopupCallWithState(this.getState(), 'select-account');
    const { minCount, maxCount, requireOnDeviceVerification, accountTypeTabs } = options;
    const chosen = (call?.candidates ?? []).filter(({ selected }) => selected);
    const isComplete =
      chosen.length >= minCount &&
      chosen.length <= maxCount &&
      chosen.every(({ validated }) => !requireOnDeviceVerification || validated === 'valid');
    if (!isComplete) throw TypedError('Method_Cancel');
    return chosen.map(({ symbol, path, address, xpub, accountTypeKey, mac }) => {
      const tab = accountTypeTabs.find(({ key }) => key === accountTypeKey);
      return {
        symbol,
        path,
        address,
        xpub,
        accountType: tab?.accountType as SelectedAccount['accountType'],
        mac,
      };
    });
  }
}
