import { BigNumber } from '@korvel/utils';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  phishingActions,
  selectDustPhishingIsEnabled,
  selectDustPhishingThreshold,
} from '@velto-common/transactions';
import { useToast } from '@velto-native/alerts';
import { Button, Card, Text, TouchableSwitchRow, VStack } from '@velto-native/atoms';
import { useTypedAmounts } from '@velto-native/formatters';
import {
  decimalTransformer,
  Form,
  TextInputField,
  useForm,
  useFormState,
  yup,
} from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { SettingsPage } from '../SettingsPage';

/** In dollars. A payment above it is hardly made to leave a trace in a history. */
const HIGHEST_THRESHOLD = 10;

const schema = yup.object({
  dustThreshold: yup
    .string()
    .required()
    .test('in-range', 'moduleSettings.security.dustPhishing.outOfRange', (text) => {
      const threshold = Number(text);
      return threshold > 0 && threshold <= HIGHEST_THRESHOLD;
    }),
});

function ThresholdForm({ dustThreshold }: { dustThreshold: string }) {
  const dispatch = useDispatch();
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const { read, write } = useTypedAmounts();
  const form = useForm({ defaultValues: { dustThreshold }, validation: schema });
  const { isDirty } = useFormState({ control: form.control });
  const save = form.handleSubmit((values) => {
    // A point that somebody typed and nothing after it.
    const threshold = new BigNumber(values.dustThreshold).toFixed();
    dispatch(phishingActions.setDustPhishing({ isEnabled: true, dustThreshold: threshold }));
    form.reset({ dustThreshold: threshold });
    showToast({
      intent: 'brand',
      icon: 'check',
      message: translate('moduleSettings.security.dustPhishing.saved'),
    });
  });
  return (
    <Card>
      <Form form={form}>
        <VStack spacing="sp16">
          <TextInputField
            name="dustThreshold"
            label={translate('moduleSettings.security.dustPhishing.threshold')}
            inputMode="decimal"
            writeValue={write}
            rightIcon={<Text color="contentSecondary">USD</Text>}
            onChangeText={(text) =>
              form.setValue(
                'dustThreshold',
                read(decimalTransformer, text, form.getValues('dustThreshold')),
                { shouldDirty: true, shouldValidate: form.formState.isSubmitted },
              )
            }
            testID="@settings/dust-phishing/threshold"
          />
          {isDirty && (
            <Button isFullWidth onPress={save} testID="@settings/dust-phishing/save">
              <Translation id="moduleSettings.security.dustPhishing.save" />
            </Button>
          )}
        </VStack>
      </Form>
    </Card>
  );
}

export function SettingsDustPhishingScreen() {
  const dispatch = useDispatch();
  const isEnabled = useSelector(selectDustPhishingIsEnabled);
  const dustThreshold = useSelector(selectDustPhishingThreshold);
  return (
    <SettingsPage
      title={<Translation id="moduleSettings.security.dustPhishing.title" />}
      subtitle={<Translation id="moduleSettings.security.dustPhishing.explanation" />}
    >
      <Card>
        <TouchableSwitchRow
          icon="detective"
          text={<Translation id="moduleSettings.security.dustPhishing.switch" />}
          isChecked={isEnabled}
          onChange={(isOn) =>
            dispatch(phishingActions.setDustPhishing({ isEnabled: isOn, dustThreshold }))
          }
          testID="@settings/dust-phishing/switch"
        />
      </Card>
      {isEnabled && <ThresholdForm dustThreshold={dustThreshold} />}
    </SettingsPage>
  );
}
