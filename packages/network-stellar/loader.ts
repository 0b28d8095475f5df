/** Reads, builds and decodes what is on Stellar. It brings the chain's codec, and loads when needed. */
export const loadStellarLibrary = () => import('./index');
