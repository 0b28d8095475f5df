import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'このウォレットのすべての口座を見るには、デバイスを接続してください。',
} satisfies Translated<typeof english>;
