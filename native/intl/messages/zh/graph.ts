import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: '时间范围',
    day: '1天',
    week: '1周',
    month: '1个月',
    sixMonths: '6个月',
    year: '1年',
    all: '全部',
  },
  line: '价值走势',
  loading: '正在读取您的历史记录',
  loadingTakesLong: '这次比平时久。请让您的 Korvel 保持连接。',
  error: { title: '无法读取您的历史记录。您的余额不受影响。', button: '重试' },
} satisfies Translated<typeof english>;
