import { isValidAddress, isValidAssetCode } from '@korvel/network-stellar/constants';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { BannerInline, Button, VStack } from '@velto-native/atoms';
import { AddressField, Form, TextInputField, useForm, yup } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  RootStackRoutes,
  Screen,
  ScreenHeader,
  type StellarManageTokenStackParamList,
  StellarManageTokenStackRoutes,
} from '@velto-native/navigation';
import { useMemo } from 'react';

const TEXTS = 'moduleStellarToken.manual';

function useSchema(accountKey: AccountKey) {
  const { translate } = useTranslate();
  const own = useSelector((state) => selectAccountByKey(state, accountKey))?.descriptor;
  return useMemo(
    () =>
      yup.object({
        code: yup
          .string()
          .trim()
          .required()
          .test('code', translate(`${TEXTS}.wrongCode`), (code = '') => isValidAssetCode(code)),
        issuer: yup
          .string()
          .trim()
          .required()
          .test('issuer', translate(`${TEXTS}.wrongIssuer`), (text = '') => isValidAddress(text))
          // The network refuses it after the device has signed.
          .test('own', translate(`${TEXTS}.ownAddress`), (text) => text !== own),
      }),
    [translate, own],
  );
}

/** For a token that no list knows. */
export function ManualTokenInputScreen() {
  const { params } =
    useRoute<
      RouteProp<StellarManageTokenStackParamList, StellarManageTokenStackRoutes.ManualTokenInput>
    >();
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const form = useForm({
    defaultValues: { code: '', issuer: '' },
    validation: useSchema(params.accountKey),
    mode: 'onBlur',
  });
  const goOn = form.handleSubmit(({ code, issuer }) =>
    navigation.navigate(RootStackRoutes.StellarManageTokenStack, {
      screen: StellarManageTokenStackRoutes.ActivationFee,
      params: { ...params, tokenContract: `${code.trim()}-${issuer.trim()}` },
    }),
  );
  return (
    <Form form={form}>
      <Screen
        header={<ScreenHeader title={<Translation id={`${TEXTS}.title`} />} />}
        footer={
          <Button isFullWidth onPress={goOn} testID="@stellar-token/manual/submit">
            <Translation id="generic.buttons.continue" />
          </Button>
        }
      >
        <VStack spacing="sp16">
          <TextInputField
            name="code"
            label={translate(`${TEXTS}.code`)}
            autoCapitalize="none"
            autoCorrect={false}
            testID="@stellar-token/manual/code"
          />
          <AddressField
            name="issuer"
            label={translate(`${TEXTS}.issuer`)}
            testID="@stellar-token/manual/issuer"
          />
          <BannerInline intent="warning" title={<Translation id={`${TEXTS}.warning`} />} />
        </VStack>
      </Screen>
    </Form>
  );
}
