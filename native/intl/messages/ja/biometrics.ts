import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Velto を開く',
  overlay: {
    title: 'Velto はロックされています',
    subtitle: 'もう一度、指紋か顔で開いてください。スマートフォンのパスコードでも開けます。',
    unlock: 'ロックを解除',
  },
  biometricsUnavailableAlert: {
    title: '指紋も顔も登録されていません',
    description:
      'スマートフォンの設定で指紋か顔を登録してください。そのあとロックをオンにできます。',
  },
} satisfies Translated<typeof english>;
