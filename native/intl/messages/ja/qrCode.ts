import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'コピーしました',
  pickImageButton: '画像を選ぶ',
  pickImageError: 'QR コードを読み取れませんでした。別の画像をお試しください。',
  deniedWarning: {
    title: 'カメラがオフです',
    description: 'Velto はカメラで QR コードを読み取ります。画像は保存しません。',
    grantPermissionButton: '設定を開く',
    browserHint: 'ブラウザでこのページにカメラを許可してから、もう一度開いてください。',
  },
  missingCamera: {
    title: 'カメラがありません',
    description: '代わりにコードの画像を選んでください。',
  },
  cautionWarning: {
    title: 'この鍵を持つ人には、この口座のすべてが見えます',
    subtitle:
      '残高とすべての支払いを追えますが、送金はできません。信頼できる人にだけ見せてください。',
  },
  foreignKey:
    'Korvel に表示された鍵が、このスマートフォンにあるものと違います。どちらも使わずに、サポートへご連絡ください。',
} satisfies Translated<typeof english>;
