import { useNavigation } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Card, HStack, Radio, Text, TitleHeader, VStack } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import {
  ChoiceFooter,
  type DemoAccountQuestionnaireStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useState } from 'react';
import { Pressable } from 'react-native';

export type DemoAccountQuestionnaireAnswerOption = {
  /** What is reported. */
  key: string;
  translationId: TranslationKey;
  iconName?: IconName;
};

type AnswerProps = {
  option: DemoAccountQuestionnaireAnswerOption;
  isChosen: boolean;
  onChoose: () => void;
};

const Answer = ({ option, isChosen, onChoose }: AnswerProps) => (
  <Pressable accessible={false} tabIndex={-1} onPress={onChoose}>
    <Card borderColor={isChosen ? 'elementFillBrandBold' : undefined}>
      <HStack alignItems="center" spacing="sp12">
        {option.iconName && <Icon name={option.iconName} />}
        <Text style={{ flex: 1 }} nativeID={`answer-${option.key}`}>
          <Translation id={option.translationId} />
        </Text>
        <Radio
          value={option.key}
          isChecked={isChosen}
          onPress={onChoose}
          aria-labelledby={`answer-${option.key}`}
        />
      </HStack>
    </Card>
  </Pressable>
);

type ScreenContentProps = {
  questionId: string;
  screenTitleTranslationId: TranslationKey;
  answerOptions: readonly DemoAccountQuestionnaireAnswerOption[];
  nextRoute: DemoAccountQuestionnaireStackRoutes;
};

/** One question. Whoever passes it over goes on all the same. */
export function DemoAccountQuestionnaireScreenContent({
  questionId,
  screenTitleTranslationId,
  answerOptions,
  nextRoute,
}: ScreenContentProps) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const [chosen, setChosen] = useState<string>();
  const answer = (option: string) => {
    analytics.report({
      type: events.demoAccountQuestionnaireQuestionEvent.name,
      payload: { question: questionId as 'reason', option: option as 'none' },
    });
    navigation.navigate(RootStackRoutes.DemoAccountQuestionnaireStack, { screen: nextRoute });
  };
  return (
    <Screen
      header={<ScreenHeader />}
      footer={
        <ChoiceFooter
          primary={{
            isDisabled: !chosen,
            onPress: () => chosen && answer(chosen),
            testID: '@questionnaire/continue',
            children: <Translation id="generic.buttons.continue" />,
          }}
          secondary={{
            onPress: () => answer('none'),
            testID: '@questionnaire/none',
            children: <Translation id="moduleDemoAccountQuestionnaire.none" />,
          }}
        />
      }
    >
      <VStack spacing="sp24">
        <TitleHeader
          titleVariant="headline-md"
          title={<Translation id={screenTitleTranslationId} />}
        />
        <VStack role="radiogroup" spacing="sp12">
          {answerOptions.map((option) => (
            <Answer
              key={option.key}
              option={option}
              isChosen={option.key === chosen}
              onChoose={() => setChosen(option.key)}
            />
          ))}
        </VStack>
      </VStack>
    </Screen>
  );
}
