import { selectSelectedDevice } from '@velto-common/device';
import { selectBackupTypes } from '@velto-common/firmware-authenticity';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { atom } from 'jotai';

export type WalletBackupType = (typeof selectBackupTypes)[number];

/** Which backup the new wallet is to have. */
export const backupTypeAtom = atom<WalletBackupType>();

/** What the device is asked for; in how many parts, it asks its user itself. */
export const walletParams = {
  'shamir-single': { backup_type: 'Slip39_Basic', strength: 128 },
  'shamir-advanced': { backup_type: 'Slip39_Advanced', strength: 128 },
  '12-words': { backup_type: 'Bip39', strength: 128 },
  '24-words': { backup_type: 'Bip39', strength: 256 },
} as const satisfies Record<WalletBackupType, object>;

export const isShamir = (type: WalletBackupType): boolean => type.startsWith('shamir');

/** Old firmware knows only the backups that have one part. */
export const selectOfferedBackupTypes = createWeakMapSelector.withTypes<RootState>()(
  [(state) => selectSelectedDevice(state)?.features?.capabilities],
  (capabilities) => {
    const hasShamir = capabilities?.includes('Capability_Shamir') ?? false;
    return selectBackupTypes.filter((type) => hasShamir || !isShamir(type));
  },
);

/** What was chosen for another device counts as long as this one knows it. */
export const getBackupType = (
  chosen: WalletBackupType | undefined,
  offered: readonly WalletBackupType[],
): WalletBackupType => offered.find((type) => type === chosen) ?? offered[0] ?? '12-words';
