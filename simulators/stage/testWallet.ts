/** Simulated devices hold the wallet of eleven times "abandon" and "about". These are its first addresses. */
export const WALLET = {
  btc: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  test: 'tb1q6rz28mcfaxtmd6v789l9rrlrusdprr9pqcpvkl',
  eth: '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
  xrp: 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3',
  trx: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH',
  ada: 'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv',
  sol: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk',
  xlm: 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
};
/** The first account with addresses of the old kind has been busy for a year. */
export const BUSY = {
  receive: '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf',
  change: '34K56kSjgUCUSD8GTtuF7c9Zzwokbs6uZ7',
};
