import type { RootStackParamList } from '@velto-native/navigation';

export type Navigate = <Route extends keyof RootStackParamList>(
  route: Route,
  params: RootStackParamList[Route],
) => void;
