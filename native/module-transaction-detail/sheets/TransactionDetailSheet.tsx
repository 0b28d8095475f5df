import { useServices } from '@velto-common/redux-utils';
import { injectNativeAnalytics } from '@velto-native/analytics';
import {
  BottomSheetModal,
  HStack,
  IconCircle,
  PressableOpacity,
  Text,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import { TokenMetadataProvider, useTokenMetadataSources } from '@velto-native/tokens';
import type { ReactNode } from 'react';

type TransactionDetailSheetProps = {
  icon: IconName;
  title: ReactNode;
  /** Reported when the sheet opens. */
  eventName: string;
  children: ReactNode;
  testID: string;
};

/** A row of the screen, and the sheet with more that it opens. */
export function TransactionDetailSheet({
  icon,
  title,
  eventName,
  children,
  testID,
}: TransactionDetailSheetProps) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const { analytics } = useServices(injectNativeAnalytics);
  const tokens = useTokenMetadataSources();
  const open = () => {
    openModal();
    analytics.report({ type: eventName });
  };
  return (
    <>
      <PressableOpacity accessibilityRole="button" onPress={open} testID={testID}>
        <HStack alignItems="center" spacing="sp12" padding="sp12">
          <IconCircle name={icon} size={36} />
          <Text variant="body-md-strong" style={{ flex: 1 }}>
            {title}
          </Text>
          <Icon name="caretRight" size="mediumLarge" color="contentSecondary" />
        </HStack>
      </PressableOpacity>
      <BottomSheetModal ref={bottomSheetRef} title={title} testID={`${testID}/sheet`}>
        <TokenMetadataProvider sources={tokens}>{children}</TokenMetadataProvider>
      </BottomSheetModal>
    </>
  );
}
