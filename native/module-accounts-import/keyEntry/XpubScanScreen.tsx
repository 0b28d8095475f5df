import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { injectAddressValidator } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbolName, getNetworkType } from '@velto-common/wallet-config';
import { isAddressBasedNetwork } from '@velto-common/wallet-utils';
import { useAlert } from '@velto-native/alerts';
import {
  BottomSheetModal,
  Box,
  Button,
  IconButton,
  PressableOpacity,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { AddressField, Form, useForm } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  type AccountsImportStackParamList,
  AccountsImportStackRoutes,
  RootStackRoutes,
  Screen,
} from '@velto-native/navigation';
import { ScanQRBottomSheet } from '@velto-native/qr-code';
import { useIsTextLarge } from '@velto-native/theme';
import { useMemo } from 'react';
import { AccountImportScreenHeader } from '../AccountImportScreenHeader';
import { judgeKey } from './judgeKey';
import { QrWithLaser } from './QrWithLaser';
import { Video } from './Video';
import { XpubHint } from './XpubHint';
import { type XpubFormValues, xpubFormValidationSchema } from './xpubForm';

const TEXTS = 'moduleAccountImport.xpubScanScreen';

export function XpubScanScreen() {
  const { params } =
    useRoute<RouteProp<AccountsImportStackParamList, AccountsImportStackRoutes.XpubScan>>();
  const { networkSymbol } = params;
  const networkType = getNetworkType(networkSymbol);
  const kind = isAddressBasedNetwork(networkType) ? 'address' : 'xpub';
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { showAlert } = useAlert();
  const { addressValidator } = useServices(injectAddressValidator);
  const hint = useBottomSheetModal();
  const scanner = useBottomSheetModal();
  const isTextLarge = useIsTextLarge();
  const context = useMemo(
    () => ({ symbol: networkSymbol, addressValidator }),
    [networkSymbol, addressValidator],
  );
  const form = useForm<XpubFormValues>({
    defaultValues: { xpubAddress: '' },
    validation: xpubFormValidationSchema,
    mode: 'onSubmit',
    context,
  });

  const goToAccountImportScreen = ({ xpubAddress }: XpubFormValues) => {
    const mistake = judgeKey({ xpubAddress, networkSymbol, addressValidator });
    if (!mistake)
      return navigation.navigate(RootStackRoutes.AccountsImportStack, {
        screen: AccountsImportStackRoutes.AccountImportLoading,
        params: { xpubAddress, networkSymbol },
      });
    showAlert({
      title: translate(`${TEXTS}.alert.${mistake}.title`),
      description: translate(`${TEXTS}.alert.${mistake}.description`),
      pictogramVariant: 'critical',
      primaryButtonTitle: translate('generic.buttons.gotIt'),
      ...(mistake === 'address' && {
        secondaryButtonTitle: translate(`${TEXTS}.alert.address.hintButton`),
        onPressSecondaryButton: hint.openModal,
        testID: '@alert-sheet/error/invalidXpub',
      }),
    });
  };
  const submit = form.handleSubmit(goToAccountImportScreen);
  const takeScanned = (text: string) => {
    form.setValue('xpubAddress', text.trim());
    submit();
  };

  return (
    <Screen
      header={<AccountImportScreenHeader />}
      focusedInputBottomOffset={80}
      footer={
        <VStack spacing="sp8">
          <Button isFullWidth onPress={submit} testID="@accounts-import/submit">
            <Translation id={`${TEXTS}.submit`} />
          </Button>
          <XpubHint networkType={networkType} handleOpen={hint.openModal} />
        </VStack>
      }
    >
      <Form form={form}>
        <VStack spacing="sp24">
          <Text variant="headline-sm" textAlign="center">
            <Translation
              id={`${TEXTS}.title.${kind}`}
              values={{ coin: getNetworkDisplaySymbolName(networkSymbol) }}
            />
          </Text>
          {!isTextLarge && (
            <Box alignItems="center">
              <PressableOpacity
                accessibilityRole="button"
                accessibilityLabel={translate(`${TEXTS}.scan`)}
                onPress={scanner.openModal}
              >
                <QrWithLaser scale={0.6} />
              </PressableOpacity>
            </Box>
          )}
          <AddressField
            name="xpubAddress"
            label={translate(`${TEXTS}.label.${kind}`)}
            rightIcon={
              <IconButton
                iconName="qrCode"
                intent="neutral"
                priority="secondary"
                size="small"
                accessibilityLabel={translate(`${TEXTS}.scan`)}
                onPress={scanner.openModal}
                testID="@accounts-import/scan"
              />
            }
            testID="@accounts-import/input"
          />
        </VStack>
      </Form>
      <ScanQRBottomSheet
        ref={scanner.bottomSheetRef}
        title={<Translation id={`${TEXTS}.scan`} />}
        onClose={scanner.closeModal}
        onCodeScanned={takeScanned}
      />
      <BottomSheetModal
        ref={hint.bottomSheetRef}
        title={<Translation id={`${TEXTS}.hintBottomSheet.title.${kind}`} />}
      >
        <VStack spacing="sp16">
          <Video name={kind === 'xpub' ? 'xpubImportBTC' : 'xpubImportETH'} aspectRatio={1.4} />
          <Text color="contentSecondary">
            <Translation id={`${TEXTS}.hintBottomSheet.text.${kind}`} />
          </Text>
        </VStack>
      </BottomSheetModal>
    </Screen>
  );
}
