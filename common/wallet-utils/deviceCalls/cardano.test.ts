import { expect, it } from 'vitest';
import { getAddressParameters } from './cardano';

it('addresses the stake of a Cardano account by its own path', () => {
  const stakingPath = "m/1852'/1815'/2'/2/0";
  expect(getAddressParameters({ index: 2 }, stakingPath)).toEqual({
    addressType: 14,
    stakingPath,
  });
  expect(getAddressParameters({ index: 2 }, "m/1852'/1815'/2'/0/1")).toMatchObject({
    addressType: 0,
    stakingPath,
  });
});
