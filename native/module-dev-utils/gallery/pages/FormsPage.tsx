/*
 * Shows a pair of linked amount inputs, a validated form, and an animation above a footer
 * gradient. Amount keeps its two texts in its own state and converts at a fixed rate, apart from
 * the form. In the form the fields are tied to the schema by name, so a name has to match in the
 * schema, the default values and the field.
 */
import { BigNumber } from '@korvel/utils';
import { Box, Input, LottieAnimation, ScreenFooterGradient, Text } from '@velto-native/atoms';
import {
  AddressField,
  BaseAmountInputs,
  Form,
  FormSubmitButton,
  SecureTextInputField,
  SelectField,
  TextInputField,
  truncateDecimals,
  useAmountInputTransformers,
  useForm,
  useWatch,
  yup,
} from '@velto-native/forms';
import { useState } from 'react';
import { Circle, Path } from 'react-native-svg';
import { Section } from '../Section';

/**
 * The address may be empty, as defined() only rules out undefined, while required() also refuses
 * empty text.
 */
const schema = yup.object({
  address: yup.string().defined(),
  label: yup.string().max(12).required(),
  passphrase: yup.string().required(),
  network: yup.string().required(),
});

const networks = [
  { value: 'btc', label: 'Bitcoin' },
  { value: 'eth', label: 'Ethereum' },
];

/**
 * USD for one BTC, matching the starting amounts: 0.015 × 64120 = 961.80.
 */
const RATE = 64_120;

const Amount = () => {
  const [crypto, setCrypto] = useState('0.015');
  const [fiat, setFiat] = useState('961.80');
  const { cryptoAmountTransformer, fiatAmountTransformer } = useAmountInputTransformers('btc');
  // Only the field being typed in is converted. The other state is set directly, not through its
  // handler, so the two never correct each other in a loop. An empty amount is passed on as it is,
  // without becoming a number.
  const typeCrypto = (text: string) => {
    const amount = cryptoAmountTransformer(text, crypto);
    setCrypto(amount);
    setFiat(amount && (truncateDecimals(new BigNumber(amount).times(RATE).toFixed(), 2) ?? ''));
  };
  // 100 USD gives 0.00155957 BTC, cut to 8 decimals. toFixed() without an argument writes plain
  // digits; one cent would otherwise come out with an exponent.
  const typeFiat = (text: string) => {
    const amount = fiatAmountTransformer(text, fiat);
    setFiat(amount);
    setCrypto(amount && (truncateDecimals(new BigNumber(amount).div(RATE).toFixed(), 8) ?? ''));
  };
  return (
    <BaseAmountInputs
      symbol="btc"
      renderTopRow={() => (
        <>
          <Text variant="body-sm-strong">Amount</Text>
          <Text variant="body-sm" color="contentSecondary">
            0.4662 BTC available
          </Text>
        </>
      )}
      renderCryptoInput={({ inputRef }) => (
        <Input
          ref={inputRef}
          testID="crypto"
          accessibilityLabel="Amount in BTC"
          inputMode="decimal"
          value={crypto}
          onChangeText={typeCrypto}
          rightIcon={<Text color="contentSecondary">BTC</Text>}
        />
      )}
      renderFiatInput={({ inputRef }) => (
        <Input
          ref={inputRef}
          testID="fiat"
          accessibilityLabel="Amount in USD"
          inputMode="decimal"
          value={fiat}
          onChangeText={typeFiat}
          rightIcon={<Text color="contentSecondary">USD</Text>}
        />
      )}
    />
  );
};

/**
 * The line has no moves and stays put. The circle goes from (20, 40) to (100, 20) and back; with
 * radius 9 it stays inside 120 by 60. The lists in moves need as many entries as at.
 */
const wave = {
  width: 120,
  height: 60,
  duration: 2000,
  layers: [
    {
      draw: (colors: Record<string, string>) => (
        <Path d="M10 50h100" stroke={colors.illustrationBorderBrand} strokeWidth={3} />
      ),
    },
    {
      draw: (colors: Record<string, string>) => (
        <Circle cx={20} cy={40} r={9} fill={colors.illustrationFillBrand} />
      ),
      at: [0, 0.5, 1],
      moves: { translateX: [0, 80, 0], translateY: [0, -20, 0] },
    },
  ],
};

export const FormsPage = () => {
  const form = useForm({
    defaultValues: {
      address: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
      label: '',
      passphrase: '',
      network: 'btc',
    },
    validation: schema,
  });
  // Watching renders the page again on each change of the label, so the submit button appears with
  // the first character. A label of 13 characters still shows it, and the schema refuses it on
  // submit.
  const label = useWatch({ control: form.control, name: 'label' });
  return (
    <>
      <Section title="An amount in two units">
        <Amount />
      </Section>
      <Section title="Form">
        <Form form={form}>
          <AddressField name="address" label="To" />
          <TextInputField name="label" label="Label" hint="At most 12 characters" />
          <SecureTextInputField name="passphrase" label="Passphrase" />
          <SelectField
            name="network"
            title="Network"
            labelType="outsideLabel"
            items={networks}
            showCopyButton
            onSelectItem={(network) => form.setValue('network', network)}
          />
          <FormSubmitButton isVisible={label !== ''} onPress={form.handleSubmit(() => {})}>
            Save
          </FormSubmitButton>
        </Form>
      </Section>
      <Section title="An animation, and what scrolls under a footer">
        <LottieAnimation source={wave} size={120} />
        <Box style={{ height: 48, overflow: 'hidden' }}>
          <Text>This text scrolls under the footer and fades into the page there.</Text>
        </Box>
        <ScreenFooterGradient />
      </Section>
    </>
  );
};
