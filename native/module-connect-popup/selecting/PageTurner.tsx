import { HStack, IconButton, Text } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';

const texts = 'moduleConnectPopup.selection';

type PageTurnerProps = { page: number; isLast: boolean; onTurn: (page: number) => void };

export function PageTurner({ page, isLast, onTurn }: PageTurnerProps) {
  const { translate } = useTranslate();
  return (
    <HStack justifyContent="space-between" alignItems="center">
      <IconButton
        iconName="caretLeft"
        intent="neutral"
        priority="secondary"
        isDisabled={page === 0}
        accessibilityLabel={translate(`${texts}.previous`)}
        onPress={() => onTurn(page - 1)}
      />
      <Text variant="body-sm" color="contentSecondary" testID="@connect-popup/page">
        {page + 1}
      </Text>
      <IconButton
        iconName="caretRight"
        intent="neutral"
        priority="secondary"
        isDisabled={isLast}
        accessibilityLabel={translate(`${texts}.next`)}
        onPress={() => onTurn(page + 1)}
      />
    </HStack>
  );
}
