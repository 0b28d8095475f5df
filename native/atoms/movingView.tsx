import Animated from 'react-native-reanimated';

export const MovingView = Animated.View;
