import type { IconName } from '@velto-native/icons';
import type { ColorToken } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { VStack } from './Box';
import { Card } from './Card';
import { PictogramTitleHeader } from './headers';
import { IconList, IconListTextItem } from './lists';

type Titles = { title: ReactNode; subtitle: ReactNode };

type AlarmProps = Titles & {
  icon?: IconName;
  advice: readonly { icon: IconName; text: ReactNode }[];
  /** Of the advice: as loud as what happened, or quieter. */
  iconIntent?: 'critical' | 'neutral';
  borderColor?: ColorToken;
};

/** What must not go on, why, and what to do about it. */
export const AlarmContent = ({
  advice,
  iconIntent = 'critical',
  borderColor,
  ...titles
}: AlarmProps) => (
  <VStack spacing="sp32" paddingTop="sp24">
    <PictogramTitleHeader variant="critical" titleVariant="headline-md" {...titles} />
    <Card borderColor={borderColor}>
      <IconList iconIntent={iconIntent}>
        {advice.map(({ icon, text }) => (
          <IconListTextItem key={icon} icon={icon}>
            {text}
          </IconListTextItem>
        ))}
      </IconList>
    </Card>
  </VStack>
);

/** The end of a flow, in the middle of its screen. */
export const SuccessContent = (titles: Titles) => (
  <VStack flex={1} justifyContent="center">
    <PictogramTitleHeader variant="success" titleVariant="headline-md" {...titles} />
  </VStack>
);
