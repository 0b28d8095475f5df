import { addressType, type NetworkSymbol } from '@velto-networks/core';
import { expect, it } from 'vitest';
import { createNetworksCompositionRoot } from '.';

const { addressValidator } = createNetworksCompositionRoot({
  dispatch: () => undefined,
  getKorvelConnect: () => {
    throw new Error('addresses are judged without a backend');
  },
});

const { ADDRESS, P2PKH, P2SH, P2WPKH, P2WSH, P2TR } = addressType;

// From the test vectors of the standards: BIP-173 and 350, CashAddr, EIP-55, CIP-19, SEP-23, and the
// address lists of Bitcoin Core (MIT). The others are addresses in public use.
const valid: Record<string, [string, string?][]> = {
  btc: [
    ['1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo', P2PKH],
    ['3BZECeAH8gSKkjrTx8PwMrNQBLG18yHpvf', P2SH],
    ['BC1QW508D6QEJXTDG4Y5R3ZARVARY0C5XW7KV8F3T4', P2WPKH],
    ['bc1qyucykdlhp62tezs0hagqury402qwhk589q80tqs5myh3rxq34nwqhkdhv7', P2WSH],
    ['bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqzk5jj0', P2TR],
  ],
  test: [
    ['mww4LvqtTMKvmeQvizPz2EQv26xTneWrbg', P2PKH],
    ['2N1r7aC69VHeE7yQJPDLi9T1PYq4wnwvjuT', P2SH],
    ['tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx', P2WPKH],
  ],
  regtest: [['bcrt1pfwxjqvtt4tcxrtdluukfmy2dv7xd2qzdfy6kajv5nwn4yam3wxkq3553uh', P2TR]],
  ltc: [
    ['LM2WMpR1Rp6j3Sa59cMXMs1SPzj9eXpGc1', P2PKH],
    ['MTf4tP1TCNBn8dNkyxeBVoPrFCcVzxJvvh', P2SH],
    ['ltc1qw508d6qejxtdg4y5r3zarvary0c5xw7kgmn4n9', P2WPKH],
  ],
  doge: [['DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L', P2PKH]],
  zec: [
    ['t1U9yhDa5XEjgfnTgZoKddeSiEN1aoLkQxq', P2PKH],
    ['t3Vz22vK5z2LcKEdg16Yv4FFneEL1zg9ojd', P2SH],
  ],
  bch: [
    ['bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a', P2PKH],
    ['bitcoincash:pr95sy3j9xwd2ap32xkykttr4cvcu7as4yc93ky28e', P2SH],
  ],
  eth: [
    ['0x52908400098527886E0F7030069857D2E4169EE7'],
    ['0x27b1fdb04752bbc536007a920d24acb045561c26'],
    ['0xD1220A0cf47c7B9Be7A2E6BA89F429762e7b9aDb'],
  ],
  base: [['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed']],
  xrp: [['rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh']],
  ada: [
    [
      'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3n0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgse35a3x',
    ],
    ['addr1gx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer5pnz75xxcrzqf96k'],
    ['addr1vx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzers66hrl8'],
    ['addr1w8phkx6acpnf78fuvxn0mkew3l0fd058hzquvz7w36x4gtcyjy7wx'],
    ['Ae2tdPwUPEZFRbyhz3cpfC2CumGzNkFBN2L42rcUc2yjQpEkxDbkPodpMAi'],
    [
      'DdzFFzCqrhsrcTVhLygT24QwTnNqQqQ8mZrq5jykUzMveU26sxaH529kMpo7VhPrt5pwW3dXeB2k3EEvKcNBRmzCfcQ7dTkyGzTs658C',
    ],
  ],
  sol: [
    ['So11111111111111111111111111111111111111112'],
    ['TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA'],
    ['11111111111111111111111111111111'],
  ],
  xlm: [['GA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJVSGZ']],
  trx: [['TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t']],
};

const invalid: Record<string, [string, string][]> = {
  btc: [
    ['tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx', 'another network'],
    ['bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a', 'another network'],
    ['LM2WMpR1Rp6j3Sa59cMXMs1SPzj9eXpGc1', 'another network'],
    ['BC1S0XLXVLHEMJA6C4DQV22UAPCTQUPFHLXM9H8Z3K2E72Q4K9HCZ7VQ54WELL', 'the older checksum'],
    ['bc1p38j9r5y49hruaue7wxjce0updqjuyyx0kh56v8s25huc6995vvpql3jow4', 'a wrong letter'],
    ['BC1QR508D6QEJXTDG4Y5R3ZARVARYV98GJ9P', 'a wrong length'],
    ['L5nJeqKmpHp4P7F8ZYyjwc5a7P4d8EabuGAzfGJk7yC1BJyzNaEd', 'a private key'],
    ['', 'nothing'],
  ],
  test: [['bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', 'another network']],
  ltc: [['bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', 'another network']],
  bch: [
    ['bchtest:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a', 'another network'],
    ['bitcoincash:qr95sy3j9xwd2ap32xkykttr4cvcu7as4yc93ky28e', 'a changed type'],
    ['bitcoincash:bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a', 'two prefixes'],
  ],
  eth: [
    ['0x5AAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', 'a letter in the wrong case'],
    ['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAe', '39 digits'],
    ['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed0', '41 digits'],
    ['0X52908400098527886E0F7030069857D2E4169EE7', 'a capital X'],
    ['52908400098527886E0F7030069857D2E4169EE7', 'no prefix'],
  ],
  xrp: [
    ['rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTi', 'a wrong letter'],
    ['1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo', 'another network'],
  ],
  ada: [
    ['addr_test1vz2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzerspjrlsz', 'another network'],
    ['stake1uyehkck0lajq8gr28t9uxnuvgcqrc6070x3k9r8048z8y5gh6ffgw', 'an account of rewards'],
    ['addr1vx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzers66hrl9', 'a wrong letter'],
    ['2cWKMJemoBahkhQS5QofBQxmsQMQDTxv1xzzqU9eHXBx6aDxaswBEksqurrfwhMNTYVFK', 'another network'],
    ['Ae2tdPwUPEZFRbyhz3cpfC2CumGzNkFBN2L42rcUc2yjQpEkxDbkPodpMAj', 'a wrong letter'],
  ],
  sol: [
    ['So1111111111111111111111111111111111111111', 'a wrong length'],
    ['So1111111111111111111111111111111111111111O', 'a letter that is never used'],
  ],
  xlm: [
    ['GAAAAAAAACGC6', 'a wrong length'],
    ['GA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJVSGY', 'a wrong letter'],
    ['CA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJUWDA', 'a contract'],
    ['MA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJUAAAAAAAAAAAACJUQ', 'a muxed account'],
  ],
  trx: [
    ['TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6s', 'a wrong letter'],
    ['41a614f803b6fd780986a42c78ec9c7f77e6ded13c', 'the form of contracts'],
    ['1FsSia9rv4NeEwvJ2GvXrX7LyxYspbN2mo', 'another network'],
  ],
};

const rows = <T extends [string, string?]>(table: Record<string, T[]>) =>
  Object.entries(table).flatMap(([symbol, addresses]) =>
    addresses.map(
      ([address, about = ADDRESS]) => [symbol as NetworkSymbol, address, about] as const,
    ),
  );

it.each(rows(valid))('%s: %s is of type %s', (symbol, address, type) => {
  expect(addressValidator.isAddressValid(address, symbol)).toBe(true);
  expect(addressValidator.getAddressType(address, symbol)).toBe(type);
});

it.each(rows(invalid))('%s: "%s" is refused for %s', (symbol, address) => {
  expect(addressValidator.isAddressValid(address, symbol)).toBe(false);
  expect(addressValidator.getAddressType(address, symbol)).toBeUndefined();
});
