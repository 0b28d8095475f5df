// The previews of all trades share these parts.
export { type AmountDirection, CryptoAmountRow, TradingAccountCard } from './accountCard';
export { ProviderInfoRow, TradingPreviewInfoCard } from './infoCards';
export { TradingPreviewErrorScreen } from './TradingPreviewErrorScreen';
export { useFiatValue } from './useFiatValue';
export { WorseOfferBanner } from './WorseOfferBanner';
