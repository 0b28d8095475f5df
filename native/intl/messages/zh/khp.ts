import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: '建立安全连接',
    subtitle:
      '您的 Korvel 会显示一个代码。在这里输入一次，就能确保没有别人可以与您的 Korvel 通信。',
    help: {
      title: '为什么要配对？',
      description:
        '无线设备可以从远处访问。这个代码证明设备在您手中，此后它与这部手机之间的所有内容都会加密。',
    },
  },
  codeEntry: {
    title: '输入您的 Korvel 上的代码',
    subtitle: '它现在显示在您的设备屏幕上。',
    label: '六位数字',
    refused: '这不是您的 Korvel 显示的代码。下次尝试时会有新的代码。',
  },
  pairingSuccess: { title: '您的 Korvel 和这部手机已经互相认识' },
  autoconnect: {
    title: '以后直接连接吗？',
    description:
      '从现在起，您的 Korvel 可以信任这部手机，无需每次确认即可连接。付款仍需您在设备上确认。',
    turnOnButton: '打开',
    noThanksButton: '不用了，谢谢',
  },
} satisfies Translated<typeof english>;
