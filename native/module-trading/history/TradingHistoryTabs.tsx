import { EdgeFades, SubTabs } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { View } from 'react-native';
import type { HistoryTab } from './historyRows';

const tab = (value: HistoryTab) => ({
  value,
  label: <Translation id={`moduleTrading.tradeHistory.tabs.${value}`} />,
  testID: `@trading/history/tab/${value}`,
});

const items = [
  tab('all'),
  { ...tab('exchange'), icon: 'repeat' as const },
  { ...tab('buy'), icon: 'plus' as const },
  { ...tab('sell'), icon: 'minus' as const },
];

type TradingHistoryTabsProps = { value: HistoryTab; onChange: (value: HistoryTab) => void };

export const TradingHistoryTabs = ({ value, onChange }: TradingHistoryTabsProps) => (
  <View>
    <SubTabs
      size="large"
      paddingHorizontal="sp16"
      items={items}
      value={value}
      onChange={onChange}
      testID="@trading/history/tabs"
    />
    <EdgeFades startSize={16} />
  </View>
);
