/** Composes Cardano payments and puts their signatures in. It loads when needed. */
export const loadCardanoLibrary = () => import('./index');
