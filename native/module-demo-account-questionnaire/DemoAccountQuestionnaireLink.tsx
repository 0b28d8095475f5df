import { Card, HStack, IconSquare, PressableOpacity, Text } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import type { ReactNode } from 'react';

type DemoAccountQuestionnaireLinkProps = {
  iconName?: IconName;
  label: ReactNode;
  onPress: () => void;
};

export const DemoAccountQuestionnaireLink = ({
  iconName,
  label,
  onPress,
}: DemoAccountQuestionnaireLinkProps) => (
  <PressableOpacity accessibilityRole="link" onPress={onPress}>
    <Card>
      <HStack alignItems="center" spacing="sp12">
        {iconName && <IconSquare icon={iconName} />}
        <Text style={{ flex: 1 }}>{label}</Text>
        <Icon name="arrowSquareOut" color="contentBrand" />
      </HStack>
    </Card>
  </PressableOpacity>
);
