/** The library that builds, reads and sends transactions. It is large, and loaded when first needed. */
export const loadSolanaLibrary = () => import('./index');
