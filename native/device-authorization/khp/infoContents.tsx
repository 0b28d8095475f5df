import {
  BottomSheetModal,
  Button,
  CenteredTitleHeader,
  IconButton,
  PictogramTitleHeader,
  TitleHeader,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import type { ReactNode } from 'react';
import { CreateSecureConnectionAnimation } from './CreateSecureConnectionAnimation';

type ContinueProps = { onContinue: () => void };

const WithContinue = ({ onContinue, children }: ContinueProps & { children: ReactNode }) => (
  <VStack flex={1} justifyContent="space-between" spacing="sp24">
    {children}
    <Button onPress={onContinue} testID="@khp/continue">
      <Translation id="generic.buttons.continue" />
    </Button>
  </VStack>
);

export const KhpPairingInfoScreenContent = ({ onContinue }: ContinueProps) => (
  <WithContinue onContinue={onContinue}>
    <VStack alignItems="center" spacing="sp32">
      <CenteredTitleHeader
        titleVariant="headline-md"
        title={<Translation id="khp.pairingInfo.title" />}
        subtitle={<Translation id="khp.pairingInfo.subtitle" />}
      />
      <CreateSecureConnectionAnimation />
    </VStack>
  </WithContinue>
);

export const KhpPairingSuccessScreenContent = ({ onContinue }: ContinueProps) => (
  <WithContinue onContinue={onContinue}>
    <VStack flex={1} justifyContent="center">
      <PictogramTitleHeader
        variant="success"
        titleVariant="headline-md"
        title={<Translation id="khp.pairingSuccess.title" />}
      />
    </VStack>
  </WithContinue>
);

export function KhpPairingInfoHelpButton() {
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  return (
    <>
      <IconButton
        iconName="question"
        intent="neutral"
        priority="secondary"
        size="medium"
        accessibilityLabel={translate('khp.pairingInfo.help.title')}
        onPress={openModal}
        testID="@khp/help"
      />
      <BottomSheetModal ref={bottomSheetRef} isCloseDisplayed={false}>
        <VStack spacing="sp24">
          <TitleHeader
            titleVariant="headline-sm"
            title={<Translation id="khp.pairingInfo.help.title" />}
            subtitle={<Translation id="khp.pairingInfo.help.description" />}
          />
          <Button onPress={closeModal}>
            <Translation id="generic.buttons.gotIt" />
          </Button>
        </VStack>
      </BottomSheetModal>
    </>
  );
}
