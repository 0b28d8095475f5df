/*
 * Builds the Features message, in which the device tells a host what it is and how it is set up.
 * The session handlers for Initialize and GetFeatures send it, and the bootloader uses those same
 * handlers. Everything is read afresh from the state and the model's facts on each call, and
 * nothing is changed. A device in bootloader mode gives a short answer; otherwise the settings,
 * backup status and capabilities follow.
 */
import type { MessageRecord, MessagesSchema } from '@korvel/messages';
import { bytesToHex, isNewerOrEqual, utf8ToBytes } from '@korvel/utils';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import type { Call } from '../call';
import { isShamirShare } from '../keys/shamir';
import type { Runtime } from '../runtime';
import type { DeviceState } from '../state';

type Capability = MessagesSchema.Capability;

function capabilities({ state, facts }: Runtime): Capability[] {
  const names: Capability[] = ['Capability_Bitcoin', 'Capability_Crypto'];
  // A device without firmware passes this test too and gets the longer list.
  if (!state.firmware?.isBitcoinOnly) {
    names.push('Capability_Bitcoin_like', 'Capability_Ethereum');
    if (facts.generation === 2)
      names.push(
        'Capability_Cardano',
        'Capability_Monero',
        'Capability_Ripple',
        'Capability_Solana',
        'Capability_Stellar',
        'Capability_Tezos',
        'Capability_Tron',
        'Capability_Nostr',
      );
  }
  if (facts.generation === 2)
    names.push(
      'Capability_PassphraseEntry',
      'Capability_Translations',
      'Capability_Shamir',
      'Capability_ShamirGroups',
    );
  if (facts.input === 'touch') names.push('Capability_Brightness');
  // These go by the exact model, so a new model gets none of them until it is named here.
  if (state.model === 'QE30' || state.model === 'QF30') names.push('Capability_Haptic');
  if (state.model === 'QF30') names.push('Capability_Ble', 'Capability_Nfc');
  return names;
}

/** The commit that a version names is made up, but always the same. */
export const firmwareRevision = (version: readonly number[]) =>
  bytesToHex(sha1(utf8ToBytes(`firmware ${version.join('.')}`)));

/**
 * Made from the version alone, not from a bootloader image: [2, 1, 7] hashes the text "bootloader
 * 2.1.7".
 */
export const bootloaderHash = (version: readonly number[]) =>
  bytesToHex(sha256(utf8ToBytes(`bootloader ${version.join('.')}`)));

/**
 * The kind of backup is told from the form of the stored secret; hasSharedBackup matters only for
 * a Shamir share. Without a secret the field stays undefined.
 */
function backupType({ mnemonic, hasSharedBackup }: DeviceState) {
  if (mnemonic === null) return undefined;
  if (!isShamirShare(mnemonic)) return 'Bip39';
  return hasSharedBackup ? 'Slip39_Advanced' : 'Slip39_Basic';
}

export function features({ device, host, session }: Call): MessageRecord {
  const { state, facts } = device;
  const { firmware, isInBootloader } = state;
  // In bootloader mode, or with no firmware, these are the bootloader's numbers. The firmware's
  // own then go into fw_major, fw_minor and fw_patch.
  const [major_version, minor_version, patch_version] =
    isInBootloader || !firmware ? state.bootloader : firmware.version;
  const common = {
    vendor: 'korvel.example',
    major_version,
    minor_version,
    patch_version,
    model: facts.model,
    internal_model: state.model,
    unit_color: state.unitColor,
    unit_btconly: false,
    fw_vendor: firmware?.isBitcoinOnly ? 'Korvel Bitcoin-only' : 'Korvel',
    firmware_present: firmware !== null,
    bootloader_mode: isInBootloader,
  };
  if (isInBootloader) {
    const firmware_corrupted = state.isFirmwareBroken;
    // Broken firmware gives false and missing firmware undefined; the empty array turns both into
    // three undefined numbers. Whole firmware [2, 9, 3] gives 2, 9 and 3.
    const [fw_major, fw_minor, fw_patch] = (!firmware_corrupted && firmware?.version) || [];
    // Returns before anything about the wallet is read: initialized is false here even if the
    // device holds a mnemonic, and device_id, label and the settings are left out.
    return { ...common, firmware_corrupted, fw_major, fw_minor, fw_patch, initialized: false };
  }
  const isInitialized = state.mnemonic !== null;
  // Some fields depend on more than their own setting. The session id goes only to hosts of
  // protocol v1, and whether there is a wipe code is kept back while the device is locked.
  // needs_backup, unfinished_backup and no_backup come from one value, so at most one of them is
  // true. Versions are compared as text, such as "2,9,3", because === on two arrays compares
  // identity.
  return {
    ...common,
    device_id: state.deviceId,
    label: state.label ?? undefined,
    session_id: host.protocol === 'v1' ? session.id : undefined,
    serial_number: state.serialNumber,
    initialized: isInitialized,
    unlocked: !device.isLocked,
    busy: device.isBusy,
    pin_protection: state.pin !== null,
    wipe_code_protection: device.isLocked ? undefined : state.wipeCode !== null,
    passphrase_protection: state.hasPassphrase,
    passphrase_always_on_device: state.isPassphraseAlwaysOnDevice,
    max_passphrase_len: 50,
    backup_type: backupType(state),
    backup_availability: isInitialized && state.backup === 'needed' ? 'Required' : 'NotAvailable',
    needs_backup: isInitialized && state.backup === 'needed',
    unfinished_backup: isInitialized && state.backup === 'failed',
    no_backup: isInitialized && state.backup === 'none',
    recovery_status: 'Nothing',
    flags: state.flags,
    bootloader_locked: true,
    bootloader_hash: bootloaderHash(state.bootloader),
    revision: firmware ? firmwareRevision(firmware.version) : undefined,
    capabilities: capabilities(device),
    language: state.language,
    language_version_matches:
      state.language === 'en-US' || String(state.translationVersion) === String(firmware?.version),
    auto_lock_delay_ms: state.autoLockDelayMs,
    auto_lock_delay_battery_ms: state.model === 'QF30' ? state.autoLockDelayBatteryMs : undefined,
    display_rotation: state.displayRotation,
    safety_checks: state.safetyChecks,
    experimental_features: state.hasExperimentalFeatures,
    hide_passphrase_from_host: state.isPassphraseHiddenFromHost,
    haptic_feedback: state.hasHapticFeedback,
    homescreen_width: facts.homescreen.width,
    homescreen_height: facts.homescreen.height,
    homescreen_format: facts.homescreen.format,
    // Newer firmware takes large pictures and keeps them to itself.
    homescreen:
      firmware && !isNewerOrEqual(firmware.version, '2.9.0')
        ? (state.homescreen ?? undefined)
        : undefined,
    ble_enabled: state.model === 'QF30' ? true : undefined,
  };
}
