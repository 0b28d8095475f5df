/*
 * Signs on an emulated device and has a separate library check the outcome. The parameters come
 * from the same function that the app uses, so a change there that breaks the standard form shows
 * up here.
 */
import verifySignature from '@cardano-foundation/cardano-verify-datasignature';
import { payloadOf, withDevice } from '@korvel/connect/testing';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { getCardanoParams } from './requests/messageCommands';

const path = "m/1852'/1815'/0'/0/0";
const ADDRESS =
  'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv';

it('signs a message on Cardano so that other programs can check it', () =>
  withDevice({}, async ({ connect }) => {
    const params = getCardanoParams(createAccount('ada'), path, 'hello ✓', false);
    const signed = payloadOf(await connect.cardanoSignMessage({ ...params, path }));
    // The address is part of the check: the signature has to fit it as well as the message.
    const isValid = (message: string) =>
      verifySignature(signed.coseSignature, signed.coseKey, message, ADDRESS);
    expect(isValid('hello ✓')).toBe(true);
    // One letter differs, which shows that the verifier does look at the message.
    expect(isValid('hallo ✓')).toBe(false);
  }));
