import { AnimatedText, Box, Spinner, VStack } from '@velto-native/atoms';
import { type ReactNode, useEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Screen } from './Screen';

const READING_MILLISECONDS = 3000;

type Props = { title: ReactNode; onFinish: () => void };

/** Closes a flow that went well, and goes on by itself. */
export function LoadingSuccessScreen({ title, onFinish }: Props) {
  const opacity = useSharedValue(0);
  const titleStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const showTitle = () => {
    opacity.value = withTiming(1);
    timer.current = setTimeout(onFinish, READING_MILLISECONDS);
  };
  return (
    <Screen isScrollable={false}>
      <Box flex={1} alignItems="center" justifyContent="center">
        <VStack spacing="sp20" alignItems="center">
          <Spinner loadingState="success" size={80} endFrame={305} onComplete={showTitle} />
          <AnimatedText variant="headline-sm" textAlign="center" style={titleStyle}>
            {title}
          </AnimatedText>
        </VStack>
      </Box>
    </Screen>
  );
}
