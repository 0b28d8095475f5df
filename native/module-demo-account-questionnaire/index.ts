export { DemoAccountQuestionnaireStackNavigator } from './DemoAccountQuestionnaireStackNavigator';
