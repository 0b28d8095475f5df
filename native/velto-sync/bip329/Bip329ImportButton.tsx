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

  /** Keeps the button busy meanwhile. */
  const run = async <T,>(work: () => Promise<T>): Promise<T | undefined> => {
    setIsImporting(true);
    try {
      return await work();
    } catch (error) {
      captureException(error);
      tell('importFailedToast');
      return undefined;
    } finally {
      setIsImporting(false);
    }
  };

  async function readFile() {
    const text = await pickTextFile();
    if (text === undefined) return undefined;
    const { bip329LabelSchema, parseJsonl } = await import(
      '@velto-common/velto-sync/bip329/reader'
    );
    const read = parseJsonl(text, bip329LabelSchema);
    // The tables would refuse a label that is too long, with those before it written and the others not.
    if (read.success && read.payload.every(({ label }) => label.trim().length <= MAX_LABEL_LENGTH))
      return read.payload;
    tell('invalidFileToast');
    return undefined;
  }

  async function write(bip329Labels: Parameters<typeof bip329.import>[0]['bip329Labels']) {
    const imported = await bip329.import({
      deviceStaticSessionId,
      accountDescriptor,
      bip329Labels,
    });
    // Switched off meanwhile, it may have answered the same without writing anything.
    if (!selectIsVeltoSyncEnabled(getState())) tell('importFailedToast');
    else if (imported.success) tell('importSuccessfulToast');
    else handleVeltoSyncError(imported.error);
  }

  // First the file: browsers show theirs only right after a press, and the key may take its user longer.
  const start = async () => {
    const labels = await run(readFile);
    if (labels) await handleAddLabel(() => run(() => write(labels)));
  };
  return (
    <Button
      size="medium"
      intent="neutral"
      priority="secondary"
      isLoading={isBusy}
      isDisabled={isBusy}
      onPress={start}
      testID="@bip329/import"
    >
      <Translation id="moduleAccounts.accountSettingsBip329.importButton" />
    </Button>
  );
}
