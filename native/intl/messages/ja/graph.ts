import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: '期間',
    day: '1日',
    week: '1週',
    month: '1か月',
    sixMonths: '6か月',
    year: '1年',
    all: '全期間',
  },
  line: '価値の推移',
  loading: '履歴を読み込んでいます',
  loadingTakesLong: 'いつもより時間がかかっています。Korvel を接続したままにしてください。',
  error: { title: '履歴を読み込めませんでした。残高に影響はありません。', button: 'もう一度試す' },
} satisfies Translated<typeof english>;
