import {
  BottomSheetModal,
  IconList,
  IconListTitledItem,
  Text,
  TextButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import type { ComponentProps } from 'react';
import { LegalGatewayContextMessage } from './handles';

const TEXTS = 'moduleTrading.footer';

const points = {
  compare: 'listBullets',
  provider: 'identificationCard',
  device: 'shieldCheck',
  help: 'question',
} as const satisfies Record<string, IconName>;
const ids = Object.keys(points) as (keyof typeof points)[];

export const HowTradingWorksSheet = ({
  ref,
}: Pick<ComponentProps<typeof BottomSheetModal>, 'ref'>) => (
  <BottomSheetModal
    ref={ref}
    isCloseDisplayed
    title={<Translation id={`${TEXTS}.howItWorks`} />}
    testID="@trading/how-it-works"
  >
    <IconList verticalAlign="flex-start">
      {ids.map((id) => (
        <IconListTitledItem
          key={id}
          icon={points[id]}
          title={<Translation id={`${TEXTS}.${id}.title`} />}
        >
          <Translation id={`${TEXTS}.${id}.description`} />
        </IconListTitledItem>
      ))}
    </IconList>
  </BottomSheetModal>
);

/** The user reads with whom they trade, below whatever is about a trade. */
export function Footer() {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  return (
    <VStack spacing="sp12" testID="@trading/footer">
      <LegalGatewayContextMessage />
      <VStack spacing="sp4" alignItems="center">
        <Text variant="body-sm" color="contentSecondary" textAlign="center">
          <Translation id={`${TEXTS}.text`} />
        </Text>
        <TextButton
          size="small"
          textAlign="center"
          onPress={openModal}
          testID="@trading/footer/how-it-works"
        >
          <Translation id={`${TEXTS}.howItWorks`} />
        </TextButton>
      </VStack>
      <HowTradingWorksSheet ref={bottomSheetRef} />
    </VStack>
  );
}
