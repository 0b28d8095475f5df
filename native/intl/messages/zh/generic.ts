import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: '已复制',
  quoted: '“{text}”',
  introduced: '{before}“{text}”',
  korvelVelto: 'Velto',
  buttons: {
    back: '返回',
    cancel: '取消',
    close: '关闭',
    confirm: '确认',
    continue: '继续',
    copy: '复制',
    done: '完成',
    eject: '弹出',
    goBack: '返回',
    gotIt: '知道了',
    learnMore: '了解更多',
    retry: '重试',
    tryAgain: '重试',
    understand: '我明白了',
  },
  discreetMode: { hidden: '金额已隐藏', hide: '隐藏所有金额', show: '显示所有金额' },
  tokens: '代币',
  unknownError: '出了点问题',
} satisfies Translated<typeof english>;
