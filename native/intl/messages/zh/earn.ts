import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {"zeroApyBadge":"没有收益","tokenSettings":{"tokenTitle":"代币设置","accountTitle":"设置","token":"代币","network":"网络","contract":"合约","visibility":"显示此代币","visibilityDescription":"隐藏的代币不计入任何总额。它仍然属于您。","accountSettings":"账户设置"}} satisfies Translated<typeof english>;
