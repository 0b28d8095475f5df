import { useSelector } from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  formatSlippagePercent,
  getSlippageFormValidationSchema,
  normalizeSlippage,
  SLIPPAGE_MAX,
  SLIPPAGE_MIN,
  TRADING_SETTINGS_MAX_SLIPPAGE_PERCENTAGE_DEFAULT,
} from '@velto-common/trading';
import {
  BottomSheetModal,
  Box,
  Button,
  LinkRow,
  RowsCard,
  SegmentedControl,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Form, TextInputField, useForm, useWatch, yup } from '@velto-native/forms';
import { selectLocale, Translation, useTranslate } from '@velto-native/intl';
import { useMemo } from 'react';
import { useExchangeReceiveAmount } from './receiveAmount';

const PRESETS = ['0.5', '1', '3'];
const TEXTS = 'moduleTrading.slippage';
const VALID = { shouldValidate: true, shouldDirty: true } as const;

export function useSlippageForm(current?: string) {
  const { translate } = useTranslate();
  const validation = useMemo(
    () =>
      yup.object({
        slippage: getSlippageFormValidationSchema({
          required: translate(`${TEXTS}.validation.required`),
          notNumber: translate(`${TEXTS}.validation.notNumber`),
          outOfRange: translate(`${TEXTS}.validation.outOfRange`, {
            min: SLIPPAGE_MIN,
            max: SLIPPAGE_MAX,
          }),
        }),
      }),
    [translate],
  );
  const form = useForm<{ slippage: string }>({
    defaultValues: {
      slippage: current ?? String(TRADING_SETTINGS_MAX_SLIPPAGE_PERCENTAGE_DEFAULT),
    },
    validation,
    mode: 'onChange',
  });
  const { isSubmitting, isValid } = form.formState;
  return {
    isSubmitting,
    isValid,
    handlePresetPress: (value: string) => form.setValue('slippage', value, VALID),
    handleSubmit: form.handleSubmit,
    form,
  };
}

type SlippagePickerProps = {
  slippage?: string;
  receiveAmount: string;
  onSlippageConfirmed: (slippage: string) => void;
};

/** Another limit for the price is another offer. */
export function SlippagePicker({ slippage, onSlippageConfirmed }: SlippagePickerProps) {
  const locale = useSelector(selectLocale);
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { form, isValid, isSubmitting, handlePresetPress, handleSubmit } =
    useSlippageForm(slippage);
  const typed = useWatch({ control: form.control, name: 'slippage' });
  const write = (value: string) => formatSlippagePercent({ slippage: value, locale });
  const shown = slippage ?? String(TRADING_SETTINGS_MAX_SLIPPAGE_PERCENTAGE_DEFAULT);
  return (
    <>
      <RowsCard>
        <LinkRow
          title={<Translation id={`${TEXTS}.limit`} />}
          value={<Text variant="body-sm-strong">{write(shown)}</Text>}
          onPress={openModal}
          testID="@trading/slippage"
        />
      </RowsCard>
      <BottomSheetModal
        ref={bottomSheetRef}
        title={<Translation id={`${TEXTS}.title`} />}
        footer={
          <Box padding="sp16">
            <Button
              isFullWidth
              isDisabled={!isValid}
              isLoading={isSubmitting}
              onPress={handleSubmit(({ slippage: chosen }) => {
                closeModal();
                onSlippageConfirmed(normalizeSlippage(chosen));
              })}
              testID="@trading/slippage/apply"
            >
              <Translation id={`${TEXTS}.apply`} />
            </Button>
          </Box>
        }
      >
        <Form form={form}>
          <VStack spacing="sp16" paddingBottom="sp16">
            <Text color="contentSecondary">
              <Translation id={`${TEXTS}.description`} />
            </Text>
            <SegmentedControl
              selectedValue={typed}
              onValueChange={handlePresetPress}
              options={PRESETS.map((value) => ({ value, label: write(value) }))}
              testID="@trading/slippage/presets"
            />
            <TextInputField
              name="slippage"
              label={translate(`${TEXTS}.custom`)}
              keyboardType="decimal-pad"
              testID="@trading/slippage/custom"
            />
          </VStack>
        </Form>
      </BottomSheetModal>
    </>
  );
}

type ExchangeSlippagePickerProps = {
  quote: ExchangeQuote;
  onSlippageConfirmed: (slippage: string) => void;
};

export function ExchangeSlippagePicker({
  quote,
  onSlippageConfirmed,
}: ExchangeSlippagePickerProps) {
  const { receiveAmount } = useExchangeReceiveAmount(quote);
  return receiveAmount ? (
    <SlippagePicker
      slippage={quote.swapSlippage}
      receiveAmount={receiveAmount}
      onSlippageConfirmed={onSlippageConfirmed}
    />
  ) : null;
}
