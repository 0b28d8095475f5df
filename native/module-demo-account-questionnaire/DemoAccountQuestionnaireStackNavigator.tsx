import {
  createNativeStackNavigator,
  type DemoAccountQuestionnaireStackParamList,
  DemoAccountQuestionnaireStackRoutes as Routes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import {
  DemoAccountQuestionnaireIntroScreen,
  DemoAccountQuestionnaireSuccessScreen,
} from './edgeScreens';
import {
  DemoAccountQuestionnaireReasonScreen,
  DemoAccountQuestionnaireVeltoActionScreen,
} from './questionScreens';

const Stack = createNativeStackNavigator<DemoAccountQuestionnaireStackParamList>();

const screens = {
  [Routes.Intro]: DemoAccountQuestionnaireIntroScreen,
  [Routes.Reason]: DemoAccountQuestionnaireReasonScreen,
  [Routes.VeltoAction]: DemoAccountQuestionnaireVeltoActionScreen,
  [Routes.Success]: DemoAccountQuestionnaireSuccessScreen,
};

export const DemoAccountQuestionnaireStackNavigator = () => (
  <Stack.Navigator initialRouteName={Routes.Intro} screenOptions={stackNavigationOptionsConfig}>
    {Object.values(Routes).map((name) => (
      <Stack.Screen key={name} name={name} component={screens[name]} options={{ title: name }} />
    ))}
  </Stack.Navigator>
);
