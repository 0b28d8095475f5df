// @vitest-environment jsdom

import { cleanup, render, screen } from '@testing-library/react';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices } from '@velto-common/redux-utils/testing';
import { afterEach, describe, expect, it } from 'vitest';
import { Icon, PaymentMethodIcon, TokenIcon } from '.';
import { createCoinImageName, getAssetLogoUrl, getNativeAssetIconSymbol } from './coinImages';

afterEach(cleanup);

describe('pictures of coins', () => {
  it.each([
    [24, 1, 24],
    [41, 1, 48],
    [100, 1, 80],
    [16, 2, 40],
  ])('are asked for at %s points and density %s as %s pixels', (size, density, pixels) => {
    const url = getAssetLogoUrl({ coingeckoId: 'bitcoin', size, density });
    expect(url).toMatch(new RegExp(`/velto/icons/coins/bitcoin@${pixels}\\.webp$`));
  });

  it('have names that fit an address', () => {
    expect(createCoinImageName({ coingeckoId: 'a/b', contractAddress: '0x1', size: 48 })).toBe(
      'a%2Fb--0x1@48.webp',
    );
  });

  it('of a second-layer network are those of the network below', () => {
    expect(['arb', 'btc', 'nothing'].map(getNativeAssetIconSymbol)).toEqual([
      'eth',
      'btc',
      'nothing',
    ]);
  });

  it.each([
    ['usdt', 'u'],
    ['', 'T'],
  ])('give way to a letter where there are none: "%s" to %s', async (tokenSymbol, letter) => {
    const networks = {
      networkIcon: {
        hasCryptoIcon: () => false,
        getCryptoIcon: () => undefined,
        hasNetworkIcon: () => false,
        getNetworkIcon: () => '',
        getTokenLogoIdentifiers: () => Promise.resolve([]),
      },
    };
    render(
      <ServicesProvider services={asServices({ networks })}>
        <TokenIcon networkSymbol="eth" contractAddress="0x1" tokenSymbol={tokenSymbol} />
      </ServicesProvider>,
    );
    expect(await screen.findByText(letter)).toBeTruthy();
  });
});

it.each([
  ['SEPA', 'icon/bank'],
  ['creditCard', 'icon/creditCard'],
  ['shells', 'icon/wallet'],
  ['revolutPay', 'logo/revolut'],
  [undefined, undefined],
])('shows the payment method %s as %s', (paymentMethod, picture) => {
  const { container } = render(<PaymentMethodIcon paymentMethod={paymentMethod} />);
  expect(container.querySelector('[data-testid]')?.getAttribute('data-testid')).toBe(
    picture && `@icons/payment-method-${picture}`,
  );
});

it('is silent for screen readers without a label', () => {
  render(<Icon name="check" />);
  expect(screen.queryByRole('img')).toBe(null);
  render(<Icon name="check" accessibilityLabel="Done" />);
  expect(screen.queryByRole('img', { name: 'Done' })).not.toBe(null);
});
