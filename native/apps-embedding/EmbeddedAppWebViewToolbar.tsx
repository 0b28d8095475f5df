import { safeParseUrl } from '@korvel/utils';
import { HStack, IconButton, type IconButtonProps, Text } from '@velto-native/atoms';

type EmbeddedAppWebViewToolbarProps = {
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
  onBack?: () => void;
  onForward?: () => void;
  onReload: () => void;
};

const TEST_ID = '@apps-embedding/toolbar';

const ToolbarButton = (
  props: Pick<IconButtonProps, 'iconName' | 'isDisabled' | 'accessibilityLabel' | 'testID'> & {
    onPress?: () => void;
  },
) => (
  <IconButton
    intent="neutral"
    priority="secondary"
    size="small"
    {...props}
    onPress={() => props.onPress?.()}
  />
);

export const EmbeddedAppWebViewToolbar = ({
  url,
  canGoBack,
  canGoForward,
  onBack,
  onForward,
  onReload,
}: EmbeddedAppWebViewToolbarProps) => (
  <HStack alignItems="center" spacing="sp8" paddingVertical="sp8">
    <ToolbarButton
      iconName="arrowLeft"
      accessibilityLabel="Back"
      isDisabled={!canGoBack}
      onPress={onBack}
      testID={`${TEST_ID}/back`}
    />
    <ToolbarButton
      iconName="arrowRight"
      accessibilityLabel="Forward"
      isDisabled={!canGoForward}
      onPress={onForward}
      testID={`${TEST_ID}/forward`}
    />
    <ToolbarButton
      iconName="arrowsClockwise"
      accessibilityLabel="Reload"
      onPress={onReload}
      testID={`${TEST_ID}/reload`}
    />
    <Text
      variant="body-sm"
      numberOfLines={1}
      textAlign="center"
      style={{ flex: 1 }}
      testID={`${TEST_ID}/origin`}
    >
      {safeParseUrl(url)?.origin ?? url}
    </Text>
  </HStack>
);
