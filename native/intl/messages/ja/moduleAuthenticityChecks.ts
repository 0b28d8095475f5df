import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'このデバイスを使わないでください',
    subtitle: {
      deviceId: 'どのデバイスなのかを名乗りません。当社が作った Korvel なら必ず名乗ります。',
      invariability:
        'お使いのデバイスだと名乗っていますが、別のものです。誰かがすり替えたのかもしれません。',
      fwRevision:
        'ファームウェアが当社のものではありません。守っているコインを誰かに奪われるおそれがあります。',
      deviceAuthenticity:
        '当社が作ったことを証明できませんでした。守っているコインを誰かに奪われるおそれがあります。',
      entropy:
        'ウォレットが完全な偶然だけで作られていません。リカバリーフレーズを誰かがすでに知っているおそれがあります。',
      entropyDiscovery:
        'ウォレットが完全な偶然だけで作られていない可能性があります。リカバリーフレーズを誰かが知っているおそれがあります。',
    },
    advice: {
      unplug: '抜いてください。',
      sendNothing: 'そのアドレスには何も送らないでください。',
      getHelp: 'ご連絡ください。コインを安全な場所に移すお手伝いをします。',
    },
    supportButton: 'サポートを見る',
  },
} satisfies Translated<typeof english>;
