import { AnimatedBox, VStack } from '@velto-native/atoms';
import { useDisplayBaseCurrency } from '@velto-native/hooks';
import { useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import {
  ANIMATED_DOUBLE_VIEW_SWITCH_ANIMATION_DURATION,
  AnimatedDoubleView,
  type DoubleViewName,
  type DoubleViewRenderArguments,
} from './AnimatedDoubleView';

export type AmountInputRenderArguments = Partial<DoubleViewRenderArguments> & {
  inputRef: RefObject<TextInput | null>;
};

type RenderInput = (input: AmountInputRenderArguments) => ReactNode;

type AnimatedDoubleInputProps = {
  renderPrimary: RenderInput;
  renderSecondary: RenderInput;
  onInputSwitch?: (view: DoubleViewName) => void;
  switchLabel?: string;
  activeView?: DoubleViewName;
  unfocusedOffset?: number;
  wrapperHeight?: number;
};

export function AnimatedDoubleInput({
  renderPrimary,
  renderSecondary,
  onInputSwitch = () => {},
  ...props
}: AnimatedDoubleInputProps) {
  const primaryRef = useRef<TextInput>(null);
  const secondaryRef = useRef<TextInput>(null);
  const [activeRef, setActiveRef] = useState(primaryRef);

  // The keyboard follows once the inputs stand still.
  const isFirstRender = useRef(true);
  useEffect(() => {
    if (isFirstRender.current) {
      isFirstRender.current = false;
      return;
    }
    const timer = setTimeout(
      () => activeRef.current?.focus(),
      ANIMATED_DOUBLE_VIEW_SWITCH_ANIMATION_DURATION,
    );
    return () => clearTimeout(timer);
  }, [activeRef]);

  return (
    <AnimatedDoubleView
      {...props}
      renderPrimary={(view) => renderPrimary({ ...view, inputRef: primaryRef })}
      renderSecondary={(view) => renderSecondary({ ...view, inputRef: secondaryRef })}
      onViewSwitch={(view) => {
        setActiveRef(view === 'primary' ? primaryRef : secondaryRef);
        onInputSwitch(view);
      }}
    />
  );
}

type BaseAmountInputsProps = {
  symbol: NetworkSymbol | null | undefined;
  renderTopRow: () => ReactNode;
  renderCryptoInput: RenderInput;
  renderFiatInput: RenderInput;
  renderErrorMessage?: (shallDisplayBaseCurrency: boolean) => ReactNode;
  onInputSwitch?: (view: DoubleViewName) => void;
  unfocusedOffset?: number;
  wrapperHeight?: number;
};

/** What every screen that asks for an amount looks like; the fields themselves are the screen's own. */
export function BaseAmountInputs({
  symbol,
  renderTopRow,
  renderCryptoInput,
  renderFiatInput,
  renderErrorMessage,
  ...inputs
}: BaseAmountInputsProps) {
  const { translate } = useTranslate();
  const { shallDisplayBaseCurrency } = useDisplayBaseCurrency(symbol);
  const inputRef = useRef<TextInput>(null);
  return (
    <VStack spacing="sp12">
      <AnimatedBox
        flexGrow={1}
        flexDirection="row"
        flexWrap="wrap"
        alignItems="center"
        justifyContent="space-between"
        layout={LinearTransition}
      >
        {renderTopRow()}
      </AnimatedBox>
      {shallDisplayBaseCurrency ? (
        <AnimatedDoubleInput
          {...inputs}
          switchLabel={translate('forms.switchAmountInputs')}
          renderPrimary={renderCryptoInput}
          renderSecondary={renderFiatInput}
        />
      ) : (
        renderCryptoInput({ inputRef })
      )}
      {renderErrorMessage?.(shallDisplayBaseCurrency)}
    </VStack>
  );
}
