import { captureException } from '@korvel/utils';
import { type RootState, useServices } from '@velto-common/redux-utils';
import { selectIsVeltoSyncEnabled } from '@velto-common/velto-sync';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { type ToastOptions, useToast } from '@velto-native/alerts';
import { Button } from '@velto-native/atoms';
import { pickTextFile } from '@velto-native/files';
import { Translation, useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { injectBip329 } from '../injectors';
import { MAX_LABEL_LENGTH } from '../labelling/LabelEditForm';
import { useTurnOnVeltoSyncGuard } from '../notices/useTurnOnVeltoSyncGuard';
import { useVeltoSyncErrorHandler } from '../notices/useVeltoSyncErrorHandler';

const TEXTS = 'moduleAccounts.accountSettingsBip329.import';

type Bip329ImportButtonProps = {
  accountDescriptor: string;
  deviceStaticSessionId: StaticSessionId;
};

export function Bip329ImportButton({
  accountDescriptor,
  deviceStaticSessionId,
}: Bip329ImportButtonProps) {
  const { getState } = useStore<RootState>();
  const { bip329 } = useServices(injectBip329);
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const { handleVeltoSyncError } = useVeltoSyncErrorHandler();
  const { handleAddLabel, isInProgress } = useTurnOnVeltoSyncGuard();
  const [isImporting, setIsImporting] = useState(false);
  const isBusy = isInProgress || isImporting;

  const tell = (text: 'importFailedToast' | 'invalidFileToast' | 'importSuccessfulToast') => {
    const look: Pick<ToastOptions, 'intent' | 'icon'> =
      text === 'importSuccessfulToast'
        ? { intent: 'neutral', icon: 'copy' }
        : { intent: 'critical', icon: 'warning' };
    showToast({ ...look, message: translate(`${TEXTS}.${text}`) });
  };

  async function importFile() {
    const text = await pickTextFile();
    if (text === undefined) return;
    const { bip329LabelSchema, parseJsonl } = await import(
      '@velto-common/velto-sync/bip329/reader'
    );
    const read = parseJsonl(text, bip329LabelSchema);
    // The tables would refuse a label that is too long, with those before it written and the others not.
    if (!read.success || read.payload.some(({ label }) => label.trim().length > MAX_LABEL_LENGTH))
      return tell('invalidFileToast');
    const imported = await bip329.import({
      deviceStaticSessionId,
      accountDescriptor,
      bip329Labels: read.payload,
    });
    // Switched off meanwhile, it may have answered the same without writing anything.
    if (!selectIsVeltoSyncEnabled(getState())) tell('importFailedToast');
    else if (imported.success) tell('importSuccessfulToast');
    else handleVeltoSyncError(imported.error);
  }

  const start = async () => {
    setIsImporting(true);
    try {
      await importFile();
    } catch (error) {
      captureException(error);
      tell('importFailedToast');
    }
    setIsImporting(false);
  };
  return (
    <Button
      size="medium"
      intent="neutral"
      priority="secondary"
      isLoading={isBusy}
      isDisabled={isBusy}
      onPress={() => handleAddLabel(start)}
      testID="@bip329/import"
    >
      <Translation id="moduleAccounts.accountSettingsBip329.importButton" />
    </Button>
  );
}
