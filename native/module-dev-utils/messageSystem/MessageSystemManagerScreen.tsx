import {
  CATEGORY_FILTER_OPTIONS,
  messageSystemActions,
  resolveMessageContent,
  selectMessageSystemConfig,
} from '@velto-common/message-system';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Badge, Button, HStack, Select, Text, VStack } from '@velto-native/atoms';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { useState } from 'react';
import { DevCard, DevCheckBoxListItem } from '../devUtils/DevCard';
import { JsonEditor } from './JsonEditor';

type Category = (typeof CATEGORY_FILTER_OPTIONS)[number]['value'];

type MessageSystemManagerFiltersProps = {
  showActive: boolean;
  onToggleActive: () => void;
  selectedCategory: Category;
  onCategoryChange: (category: Category) => void;
};

export const MessageSystemManagerFilters = ({
  showActive,
  onToggleActive,
  selectedCategory,
  onCategoryChange,
}: MessageSystemManagerFiltersProps) => (
  <DevCard>
    <Select
      title="Category"
      items={[...CATEGORY_FILTER_OPTIONS]}
      value={selectedCategory}
      onSelectItem={onCategoryChange}
    />
    <DevCheckBoxListItem title="Show only active" isChecked={showActive} onPress={onToggleActive} />
  </DevCard>
);

const newMessage = JSON.stringify(
  {
    conditions: [],
    message: {
      id: 'new-message',
      category: 'banner',
      variant: 'info',
      dismissible: true,
      content: { en: 'Hello' },
    },
  },
  null,
  2,
);

/** The messages of the configuration, and a place to try new ones. */
export function MessageSystemManagerScreen() {
  const dispatch = useDispatch();
  const [showActive, setShowActive] = useState(false);
  const [category, setCategory] = useState<Category>('banner');
  const config = useSelector(selectMessageSystemConfig);
  const valid = useSelector(({ messageSystem }) => messageSystem.validMessages[category]);
  const isActive = (id: string) => valid.some((message) => message.id === id);
  const shown = (config?.messages ?? []).filter(
    ({ message }) =>
      [message.category].flat().includes(category) && (!showActive || isActive(message.id)),
  );
  return (
    <Screen header={<DynamicScreenHeader title="Messages" />}>
      <VStack spacing="sp16">
        <MessageSystemManagerFilters
          showActive={showActive}
          onToggleActive={() => setShowActive(!showActive)}
          selectedCategory={category}
          onCategoryChange={setCategory}
        />
        {shown.map(({ message }) => (
          <DevCard key={message.id}>
            <HStack justifyContent="space-between" alignItems="center" spacing="sp12">
              <Text variant="body-md-strong" style={{ flexShrink: 1 }}>
                {message.id}
              </Text>
              {isActive(message.id) && <Badge size="small" intent="brand" label="Active" />}
            </HStack>
            <Text color="contentSecondary">{resolveMessageContent(message.content, 'en')}</Text>
            <Button
              size="small"
              intent="neutral"
              priority="secondary"
              onPress={() => dispatch(messageSystemActions.removeMessage({ id: message.id }))}
            >
              Remove
            </Button>
          </DevCard>
        ))}
        <DevCard title="Add a message">
          <JsonEditor
            name="messageJson"
            label="Message"
            value={newMessage}
            onSave={(entry) =>
              dispatch(
                messageSystemActions.addMessage(
                  entry as Parameters<typeof messageSystemActions.addMessage>[0],
                ),
              )
            }
          />
        </DevCard>
      </VStack>
    </Screen>
  );
}
