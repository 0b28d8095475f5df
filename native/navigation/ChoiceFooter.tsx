import { Button, type ButtonProps, VStack } from '@velto-native/atoms';

type Choice = Omit<ButtonProps, 'isFullWidth' | 'size' | 'flex'>;

type ChoiceFooterProps = { primary: Choice; secondary: Choice };

/** The end of a screen with two choices: the likely one filled, the other quiet. */
export const ChoiceFooter = ({ primary, secondary }: ChoiceFooterProps) => (
  <VStack spacing="sp12">
    <Button isFullWidth {...primary} />
    <Button isFullWidth intent="neutral" priority="secondary" {...secondary} />
  </VStack>
);
