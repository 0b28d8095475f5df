import { utf8ToBytes } from '@korvel/utils';
import { expect, it } from 'vitest';
import {
  DescriptorModel,
  decodePushNotification,
  getBLEDescriptorModel,
  KorvelPushNotificationType,
  KRVD_KIND,
  krvd,
  TRANSPORT_ERROR,
} from '.';
import { getUSBDescriptorModel } from './descriptors';
import { KorvelPushNotificationMode } from './pushNotifications';
import { signDefinition } from './testing';

const { PROTOCOL_MALFORMED, PROTOCOL_MISSMATCH_VERSION } = TRANSPORT_ERROR;

it.each([
  [[1, 8, 0], { type: KorvelPushNotificationType.WIPE, mode: 0 }],
  [[1, 9, 1, 99], { type: 9, mode: KorvelPushNotificationMode.BootloaderMode }],
  [[], PROTOCOL_MISSMATCH_VERSION],
  [[2, 8, 0], PROTOCOL_MISSMATCH_VERSION],
  [[1, 11, 0], PROTOCOL_MALFORMED],
  [[1, 8, 2], PROTOCOL_MALFORMED],
  [[1, 8], PROTOCOL_MALFORMED],
])('reads the push notification %j', (bytes, expected) => {
  const decoded = decodePushNotification(bytes);
  expect(decoded.success ? decoded.payload : decoded.error).toEqual(expected);
});

it.each([
  [1, 'Korvel Zenta 5', DescriptorModel.QA10],
  [2, 'KORVEL', DescriptorModel.QB20],
  [2, 'Korvel Zenta 7', DescriptorModel.QF30],
  [2, 'korvel zenta 3', DescriptorModel.UNKNOWN],
  [3, 'KORVEL', DescriptorModel.UNKNOWN],
])('knows version %i of "%s"', (deviceVersionMajor, productName, model) => {
  expect(getUSBDescriptorModel({ deviceVersionMajor, productName })).toBe(model);
});

it('believes a model from the air only when it is one', () => {
  expect([6, 7, '6', undefined].map(getBLEDescriptorModel)).toEqual([6, 0, 0, 0]);
});

it('reads a definition that its maker signed, and none with a changed byte', () => {
  const definition = {
    kind: KRVD_KIND.SOLANA_TOKEN,
    timestamp: 1_700_000_000,
    protobufPayload: utf8ToBytes('a name'),
  };
  const container = signDefinition(definition);
  expect(krvd.decode(container)).toEqual(definition);
  for (let index = 0; index < container.length; index++) {
    const changed = container.slice();
    changed[index]! ^= 1;
    expect(() => krvd.decode(changed), `byte ${index}`).toThrow();
  }
  expect(() => krvd.decode(container.subarray(0, -1))).toThrow();
});
