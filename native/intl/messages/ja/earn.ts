import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {"zeroApyBadge":"収益なし","tokenSettings":{"tokenTitle":"トークンの設定","accountTitle":"設定","token":"トークン","network":"ネットワーク","contract":"コントラクト","visibility":"このトークンを表示する","visibilityDescription":"非表示のトークンは合計に含まれません。お持ちのままです。","accountSettings":"口座の設定"}} satisfies Translated<typeof english>;
