/*
 * Gathers facts about app, window and device into flat fields that can be spread into a feedback
 * payload. It works without a device too.
 */
import {
  getCommitHash,
  getEnvironment,
  getOsName,
  getUserAgent,
  getVeltoVersion,
  getWindowHeight,
  getWindowWidth,
} from '@korvel/env-utils';
import { getFirmwareRevision, getFirmwareVersion } from '@velto-common/device';
import type { KorvelDevice } from '@velto-common/wallet-types';

/** What every feedback tells about app and device, after what the user has said. */
export function buildUserFeedbackData(device?: KorvelDevice) {
  // Stays undefined without a device or its features. The model field is then left out, while the
  // firmware version falls back to an empty string.
  const model = device?.features?.internal_model;
  return {
    platform: getEnvironment(),
    os: getOsName(),
    user_agent: getUserAgent(),
    velto_version: getVeltoVersion(),
    velto_revision: getCommitHash(),
    window_dimensions: `${getWindowWidth()}x${getWindowHeight()}`,
    ...(model && { device_model: model }),
    firmware_version: device?.features ? getFirmwareVersion(device) : '',
    firmware_revision: getFirmwareRevision(device),
    firmware_type: (device && 'firmwareType' in device && device.firmwareType) || '',
  };
}
