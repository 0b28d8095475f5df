import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: '不要使用此设备',
    subtitle: {
      deviceId: '它不说明自己是哪一台设备。我们制造的每一台 Korvel 都会说明。',
      invariability: '它自称是您认识的设备，但其实是另一台。可能有人调换了它。',
      fwRevision: '它的固件不是我们的。有人可能会拿走它保管的币。',
      deviceAuthenticity: '它无法证明自己由我们制造。有人可能会拿走它保管的币。',
      entropy: '它创建钱包时并非完全随机。可能已经有人知道助记词。',
      entropyDiscovery: '它的钱包可能不是完全随机创建的。可能有人知道助记词。',
    },
    advice: {
      unplug: '拔下它。',
      sendNothing: '不要向它的地址发送任何东西。',
      getHelp: '联系我们：我们会帮您把币转移到安全的地方。',
    },
    supportButton: '获取帮助',
  },
} satisfies Translated<typeof english>;
