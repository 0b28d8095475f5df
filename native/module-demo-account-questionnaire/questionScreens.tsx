/*
 * Asks two questions by feeding fixed answer lists to one shared content component. The reason
 * screen leads to the action screen and that one to the success route, so the order of the
 * questions is held by the two nextRoute values alone.
 */
import { DemoAccountQuestionnaireStackRoutes as Routes } from '@velto-native/navigation';
import {
  type DemoAccountQuestionnaireAnswerOption,
  DemoAccountQuestionnaireScreenContent,
} from './QuestionScreenContent';

/**
 * The key identifies an answer apart from its translated text. The walk of this module picks the
 * friend answer and expects 'friend' as the reported option, so renaming a key changes what is
 * reported.
 */
const reasons: DemoAccountQuestionnaireAnswerOption[] = [
  {
    key: 'considering',
    translationId: 'moduleDemoAccountQuestionnaire.reason.options.considering',
  },
  { key: 'ad', translationId: 'moduleDemoAccountQuestionnaire.reason.options.ad' },
  { key: 'friend', translationId: 'moduleDemoAccountQuestionnaire.reason.options.friend' },
];

export const DemoAccountQuestionnaireReasonScreen = () => (
  <DemoAccountQuestionnaireScreenContent
    questionId="reason"
    screenTitleTranslationId="moduleDemoAccountQuestionnaire.reason.title"
    answerOptions={reasons}
    nextRoute={Routes.VeltoAction}
  />
);

/**
 * These answers also carry an icon, which the reasons above do without.
 */
const actions: DemoAccountQuestionnaireAnswerOption[] = [
  {
    key: 'explore',
    translationId: 'moduleDemoAccountQuestionnaire.veltoAction.options.explore',
    iconName: 'starFour',
  },
  {
    key: 'transaction',
    translationId: 'moduleDemoAccountQuestionnaire.veltoAction.options.transaction',
    iconName: 'sliders',
  },
  {
    key: 'hardwareWallet',
    translationId: 'moduleDemoAccountQuestionnaire.veltoAction.options.hardwareWallet',
    iconName: 'korvelZenta7',
  },
];

export const DemoAccountQuestionnaireVeltoActionScreen = () => (
  <DemoAccountQuestionnaireScreenContent
    questionId="veltoAction"
    screenTitleTranslationId="moduleDemoAccountQuestionnaire.veltoAction.title"
    answerOptions={actions}
    nextRoute={Routes.Success}
  />
);
