import { createPublicKey } from 'node:crypto';
import { describe, expect, it } from 'vitest';
import { readSignedText } from '.';

// RFC 7515, appendix A.3.
const example = {
  key: {
    kty: 'EC',
    crv: 'P-256',
    x: 'f83OJ3D2xF1Bg8vub9tLe1gHMzV76e8Tus9uPHvRVEU',
    y: 'x_FEzRu9m36HLN_tue659LNpXW6pCyStikYjKIWI5a0',
  },
  header: 'eyJhbGciOiJFUzI1NiJ9',
  payload:
    'eyJpc3MiOiJqb2UiLA0KICJleHAiOjEzMDA4MTkzODAsDQogImh0dHA6Ly9leGFtcGxlLmNvbS9pc19yb290Ijp0cnVlfQ',
  signature:
    'DtEhU3ljbEg8L38VWAfUAqOyKAM6-Xx-F4GawxaepmXFCgfTjDxw5djxLa8ISlSApmWQxfKTUJqPP3-Kg6NU1Q',
};
const pem = createPublicKey({ key: example.key, format: 'jwk' })
  .export({ type: 'spki', format: 'pem' })
  .toString();
const { header, payload, signature } = example;
const none = Buffer.from('{"alg":"none"}').toString('base64url');

describe('signed texts', () => {
  it('reads the standard example', () => {
    const read = readSignedText(`${header}.${payload}.${signature}`, [pem]);
    expect(read).toMatchObject({ success: true, payload: expect.stringContaining('"iss":"joe"') });
  });

  it.each([
    [
      'another payload',
      `${header}.${payload.replace('eyJ', 'eyK')}.${signature}`,
      'wrong-signature',
    ],
    ['another signature', `${header}.${payload}.Et${signature.slice(2)}`, 'wrong-signature'],
    ['algorithm none', `${none}.${payload}.${signature}`, 'wrong-algorithm'],
    ['no signature', `${header}.${payload}.`, 'malformed'],
    ['no text', '', 'malformed'],
    ['a cut signature', `${header}.${payload}.${signature.slice(0, 40)}`, 'malformed'],
  ])('refuses %s', (_, text, error) => {
    expect(readSignedText(text, [pem])).toEqual({ success: false, error });
  });

  it('refuses everything without a key', () => {
    expect(readSignedText(`${header}.${payload}.${signature}`, []).success).toBe(false);
  });
});
