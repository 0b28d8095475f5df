import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: '欢迎使用 Velto',
    subtitle: '为您的 Zenta 打造的应用。',
    keys: '您的密钥始终在设备里。这个应用永远看不到它们。',
    confirmation: '在您于设备上确认之前，什么都不会发送。',
    networks: '您的所有币和代币，尽在一处。',
    start: '开始',
    terms: '继续即表示您接受<terms>使用条款</terms>。',
  },
  analyticsConsent: {
    title: '帮助我们改进 Velto 吗？',
    subtitle: '经您允许，应用会告诉我们哪些功能被使用、哪些出了错。',
    included: '打开了哪些页面，以及错误',
    neverIncluded: '绝不包括您的余额、地址或交易',
    changeable: '您可以随时在设置中更改',
    privacy: '阅读我们的<privacy>隐私政策</privacy>。',
    allow: '分享使用数据',
    decline: '不分享',
  },
  biometrics: {
    title: '锁定应用吗？',
    subtitle: '用您的指纹或面容打开，这样别人拿着您的手机也看不到您的余额。',
    turnOn: '打开锁定',
    skip: '以后再说',
  },
} satisfies Translated<typeof english>;
