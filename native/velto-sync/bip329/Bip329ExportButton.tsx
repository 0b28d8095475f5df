import { parseStaticSessionId } from '@velto-common/device';
import { type RootState, useServices } from '@velto-common/redux-utils';
import {
  createLabelFile,
  type SyncedLabels,
  selectAllLabelsForAccount,
} from '@velto-common/velto-sync';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { useToast } from '@velto-native/alerts';
import { Button } from '@velto-native/atoms';
import { type SaveFileResult, saveFile } from '@velto-native/files';
import { Translation, useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { injectEnsureWalletVeltoSyncOn } from '../injectors';
import { useTurnOnVeltoSyncGuard } from '../notices/useTurnOnVeltoSyncGuard';

const TEXTS = 'moduleAccounts.accountSettingsBip329.export';

export const exportBip329 = async (
  accountLabel: string | null | undefined,
  labels: SyncedLabels,
): Promise<SaveFileResult> => saveFile(createLabelFile(accountLabel, labels));

type Bip329ExportButtonProps = {
  accountDescriptor: string;
  networkSymbol: NetworkSymbol;
  deviceStaticSessionId: StaticSessionId;
};

export function Bip329ExportButton({
  accountDescriptor,
  networkSymbol,
  deviceStaticSessionId,
}: Bip329ExportButtonProps) {
  const { getState } = useStore<RootState>();
  const { ensureWalletVeltoSyncOn } = useServices(injectEnsureWalletVeltoSyncOn);
  const { showToast } = useToast();
  const { translate } = useTranslate();
  // Without the wallet's key none of its labels is here.
  const { handleAddLabel, isInProgress } = useTurnOnVeltoSyncGuard();
  const [isExporting, setIsExporting] = useState(false);
  const isBusy = isInProgress || isExporting;
  /** Right after the start they are still on their way from the phone's file. */
  const loadLabels = async () => {
    const opened = await ensureWalletVeltoSyncOn({ deviceStaticSessionId, isWriteMode: false });
    if (opened.success) await opened.payload.load();
    return selectAllLabelsForAccount(getState(), {
      walletDescriptor: parseStaticSessionId(deviceStaticSessionId).walletDescriptor,
      accountDescriptor,
      networkSymbol,
    });
  };
  const save = async () => {
    setIsExporting(true);
    const { accountLabel, ...labels } = await loadLabels();
    const isEmpty = !labels.addressLabels.length && !labels.outputLabels.length;
    const result = isEmpty ? undefined : await exportBip329(accountLabel, labels);
    setIsExporting(false);
    if (!result)
      return showToast({ intent: 'warning', icon: 'info', message: translate(`${TEXTS}.nothing`) });
    if (result.success)
      showToast({ intent: 'neutral', icon: 'check', message: translate(`${TEXTS}.success`) });
    else if (result.reason !== 'cancelled')
      showToast({
        intent: 'critical',
        icon: 'warning',
        message: translate(`${TEXTS}.${result.reason}`),
      });
  };
  return (
    <Button
      size="medium"
      intent="neutral"
      priority="secondary"
      isLoading={isBusy}
      isDisabled={isBusy}
      onPress={() => handleAddLabel(save)}
      testID="@bip329/export"
    >
      <Translation id="moduleAccounts.accountSettingsBip329.exportButton" />
    </Button>
  );
}
