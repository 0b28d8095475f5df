import type { NavigationProp } from '@react-navigation/native';
import type { RootStackParamList } from '@velto-native/navigation';

export type Navigate = NavigationProp<RootStackParamList>['navigate'];
