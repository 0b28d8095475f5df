import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Verbinden Sie Ihr Gerät, um alle Konten dieses Wallets zu sehen.',
} satisfies Translated<typeof english>;
