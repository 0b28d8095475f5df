/*
 * Shows switches, choices, inputs, hints and sheets, wired to a few pieces of state so that they
 * react to touch. Controls of a kind share one value, and changing one moves the others along,
 * which shows both their states and the change between them. The sheets are a component of their
 * own with separate state, so opening or closing one does not render the fields again.
 */
import {
  BottomSheetFlashList,
  BottomSheetModal,
  Box,
  Button,
  CheckBox,
  CheckRow,
  EdgeFades,
  HINT_VARIANTS,
  Hint,
  HStack,
  INLINE_ALERT_TEXT_VARIANTS,
  InlineAlertText,
  Input,
  InputWrapper,
  Radio,
  SearchInput,
  SearchInputWithCancel,
  SegmentedControl,
  Select,
  SubTabs,
  Switch,
  Text,
  TouchableSwitchRow,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { useState } from 'react';
import { Section } from '../Section';

/**
 * Serves as both label and value of the segments. The sub tabs reuse four of these values under
 * other labels and have none for 1D, so choosing 1D leaves them without a matching item.
 */
const ranges = ['1D', '1W', '1M', '1Y', 'All'];
const languages = [
  { value: 'en', label: 'English' },
  { value: 'cs', label: 'Čeština' },
  { value: 'de', label: 'Deutsch' },
];

/**
 * Two ways of opening stand side by side. The modal is driven through its ref, by openModal and
 * closeModal, while the long list follows a flag in state. That flag has to go back to false in
 * onClose: if it stayed true, the next press would set the same value, React would see no change,
 * and the list would not open again.
 */
const Sheets = () => {
  const sheet = useBottomSheetModal();
  const [isListVisible, setIsListVisible] = useState(false);
  // Counts the onClose calls of the modal only, not those of the list. The updater form adds to
  // the latest count, so two calls before a render still count as two. The text with the testID
  // makes it readable from outside.
  const [closings, setClosings] = useState(0);
  return (
    <Section title="Sheets">
      <Button priority="secondary" onPress={sheet.openModal}>
        Open a sheet
      </Button>
      <Button priority="secondary" onPress={() => setIsListVisible(true)}>
        Open a long list
      </Button>
      <Text variant="body-sm" testID="closings">{`Closed ${closings} times`}</Text>
      <BottomSheetModal
        ref={sheet.bottomSheetRef}
        title="About fees"
        onClose={() => setClosings((count) => count + 1)}
        footer={
          <Box padding="sp16">
            <Button onPress={sheet.closeModal}>Got it</Button>
          </Box>
        }
      >
        <Text>The fee pays those who confirm the transaction. More is faster.</Text>
      </BottomSheetModal>
      <BottomSheetFlashList
        isVisible={isListVisible}
        onClose={() => setIsListVisible(false)}
        data={Array.from({ length: 100 }, (_, index) => `Provider ${index + 1}`)}
        renderItem={({ item, closeSheet }) => (
          <Text onPress={closeSheet} style={{ padding: 16 }}>
            {item}
          </Text>
        )}
      />
    </Section>
  );
};

export const FieldsPage = () => {
  // Drives the whole first section. The second switch, the second checkbox and radio "b" show the
  // opposite, so one of each pair is on at any time. The locked switch is the exception: it is
  // fixed to checked, whatever this value is.
  const [isOn, setIsOn] = useState(true);
  // Shared by both segmented controls and the sub tabs. It starts at 1W, which is found in each of
  // them.
  const [range, setRange] = useState('1W');
  // Both selects show and set this one value, so choosing in one updates the other. It holds the
  // value of an item, not its label: "cs" is shown as Čeština.
  const [language, setLanguage] = useState('cs');
  return (
    <>
      <Section title="Switch, CheckBox, Radio">
        <HStack spacing="sp24" alignItems="center" flexWrap="wrap">
          <Switch isChecked={isOn} onChange={setIsOn} accessibilityLabel="Notifications" />
          <Switch isChecked={!isOn} onChange={() => setIsOn(!isOn)} accessibilityLabel="Others" />
          <Switch isChecked isDisabled onChange={setIsOn} accessibilityLabel="Locked" />
          <CheckBox isChecked={isOn} onChange={setIsOn} accessibilityLabel="I agree" />
          <CheckBox isChecked={!isOn} onChange={() => setIsOn(!isOn)} accessibilityLabel="Later" />
          <Radio value="a" isChecked={isOn} onPress={() => setIsOn(true)} accessibilityLabel="A" />
          <Radio
            value="b"
            isChecked={!isOn}
            onPress={() => setIsOn(false)}
            accessibilityLabel="B"
          />
        </HStack>
        <CheckRow isChecked={isOn} onChange={setIsOn}>
          I know that the coins are locked for up to five days.
        </CheckRow>
        <TouchableSwitchRow
          icon="eyeSlash"
          text="Discreet mode"
          description="Hides your amounts from people beside you."
          isChecked={isOn}
          onChange={setIsOn}
          onLearnMorePress={() => {}}
        />
      </Section>
      <Section title="SegmentedControl, SubTabs">
        <SegmentedControl
          options={ranges.map((value) => ({ label: value, value }))}
          selectedValue={range}
          onValueChange={setRange}
        />
        <SegmentedControl
          isCompact
          options={ranges.map((value) => ({ label: value, value }))}
          selectedValue={range}
          onValueChange={setRange}
        />
        <Box>
          <SubTabs
            paddingHorizontal="sp20"
            value={range}
            onChange={setRange}
            items={[
              { value: '1W', label: 'Staking', icon: 'piggyBank' },
              { value: '1M', label: 'Yield', icon: 'trendUp' },
              { value: '1Y', label: 'Rewards' },
              { value: 'All', label: 'Everything else' },
            ]}
          />
          <EdgeFades startSize={20} />
        </Box>
      </Section>
      <Section title="Input">
        <Input label="Name of the account" defaultValue="Savings" />
        <Input label="Address" placeholder="Type or paste" hasError />
        <InputWrapper
          label="Amount"
          hint="0.4662 BTC available"
          error="forms.errors.mixed.required"
        >
          <Input accessibilityLabel="Amount" placeholder="0" inputMode="decimal" hasError />
        </InputWrapper>
        <Select title="Language" value={language} items={languages} onSelectItem={setLanguage} />
        <Select
          title="Language"
          labelType="noLabel"
          value={language}
          items={languages}
          onSelectItem={setLanguage}
        />
        <SearchInput placeholder="Find a coin" onChange={() => {}} />
        <SearchInputWithCancel placeholder="Find a country" onChange={() => {}} />
      </Section>
      <Section title="Hint, InlineAlertText">
        {HINT_VARIANTS.map((variant) => (
          <Hint key={variant} variant={variant}>
            The network may take an hour.
          </Hint>
        ))}
        {INLINE_ALERT_TEXT_VARIANTS.map((variant) => (
          <InlineAlertText key={variant} variant={variant}>
            The signature belongs to this address.
          </InlineAlertText>
        ))}
      </Section>
      <Sheets />
    </>
  );
};
