/*
 * Draws the first onboarding screen: logo, title and three short points in the middle, with the
 * start button and the terms in the footer. It keeps no state and stores nothing; the one step it
 * takes is to move on to the analytics consent screen when the button is pressed.
 */
import { DATA_TOS_MOBILE_URL } from '@korvel/urls';
import { useNavigation } from '@react-navigation/native';
import {
  Box,
  Button,
  CenteredTitleHeader,
  IconList,
  IconListTextItem,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import { OnboardingStackRoutes, RootStackRoutes, Screen } from '@velto-native/navigation';

export function WelcomeScreen() {
  const navigation = useNavigation();
  // The target is named from the root stack down, with the inner screen as a parameter, because
  // useNavigation is typed here for the root's routes. Welcome stays underneath, as this is a
  // navigate and not a reset.
  const start = () =>
    navigation.navigate(RootStackRoutes.OnboardingStack, {
      screen: OnboardingStackRoutes.AnalyticsConsent,
    });
  return (
    <Screen
      footer={
        <VStack spacing="sp16">
          <Button isFullWidth onPress={start} testID="@onboarding/start">
            <Translation id="moduleOnboarding.welcome.start" />
          </Button>
          <Text variant="body-sm" color="contentSecondary" textAlign="center">
            <Translation
              id="moduleOnboarding.welcome.terms"
              values={{
                // The translated message supplies the label, so both the link's words and its
                // place in the sentence can differ by language. The text variant repeats that of
                // the surrounding Text, so the link has the same size as the words around it.
                terms: (label) => (
                  <Link
                    key="terms"
                    isUnderlined
                    href={DATA_TOS_MOBILE_URL}
                    label={label}
                    textVariant="body-sm"
                  />
                ),
              }}
            />
          </Text>
        </VStack>
      }
    >
      <VStack flex={1} justifyContent="center" spacing="sp40" paddingVertical="sp24">
        <VStack spacing="sp24" alignItems="center">
          <Icon name="korvelLogo" size={64} color="contentBrand" />
          <CenteredTitleHeader
            titleVariant="headline-lg"
            title={<Translation id="moduleOnboarding.welcome.title" />}
            subtitle={<Translation id="moduleOnboarding.welcome.subtitle" />}
          />
        </VStack>
        <Box paddingHorizontal="sp8">
          <IconList>
            <IconListTextItem icon="shieldCheck">
              <Translation id="moduleOnboarding.welcome.keys" />
            </IconListTextItem>
            <IconListTextItem icon="checkCircle">
              <Translation id="moduleOnboarding.welcome.confirmation" />
            </IconListTextItem>
            <IconListTextItem icon="coins">
              <Translation id="moduleOnboarding.welcome.networks" />
            </IconListTextItem>
          </IconList>
        </Box>
      </VStack>
    </Screen>
  );
}
