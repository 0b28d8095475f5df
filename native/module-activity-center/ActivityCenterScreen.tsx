/*
 * Switches between the tabs of the activity center under one header. The selected tab is local
 * state that the segmented control sets and the content component reads.
 */
import { Box, SegmentedControl } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useState } from 'react';
import { NotificationsTabContent } from './NotificationsTabContent';
import { ReleaseNotesTabContent } from './ReleaseNotesTabContent';

/**
 * The one source for the tabs: their order on screen, the ActivityCenterTab type and the ends of
 * the label keys. A new entry therefore needs a matching text under moduleActivityCenter.tabs.
 */
const tabs = ['notifications', 'system', 'releaseNotes'] as const;
export type ActivityCenterTab = (typeof tabs)[number];

export function ActivityCenterTabContent({ activeTab }: { activeTab: ActivityCenterTab }) {
  // Mounted just while its tab is active, so changing tabs unmounts it and runs its leaving effect
  // as well.
  if (activeTab === 'notifications') return <NotificationsTabContent />;
  if (activeTab === 'releaseNotes') return <ReleaseNotesTabContent />;
  return null;
}

export function ActivityCenterScreen() {
  const [activeTab, setActiveTab] = useState<ActivityCenterTab>('notifications');
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={<ScreenHeader title={<Translation id="moduleActivityCenter.title" />} />}
    >
      <Box paddingHorizontal="sp16" paddingBottom="sp8">
        <SegmentedControl
          options={tabs.map((value) => ({
            value,
            label: <Translation id={`moduleActivityCenter.tabs.${value}`} />,
          }))}
          selectedValue={activeTab}
          onValueChange={setActiveTab}
        />
      </Box>
      <ActivityCenterTabContent activeTab={activeTab} />
    </Screen>
  );
}
