import { resolveMessageContent, selectActiveKillswitchMessage } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { Box, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { selectLocale, Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { StyleSheet } from 'react-native';
import { MessageLink } from './messages';

/** Lies over the whole app while the maker has stopped this version, and says why. */
export function KillswitchMessageScreen() {
  const message = useSelector(selectActiveKillswitchMessage);
  const language = useSelector(selectLocale);
  const { colors } = useNativeStyles().utils;
  if (!message) return null;
  return (
    <Box
      testID="@message-system/killswitch"
      alignItems="center"
      justifyContent="center"
      padding="sp24"
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.surfaceFillPage }]}
    >
      <VStack flex={1} spacing="sp16" alignItems="center" justifyContent="center">
        <PictogramTitleHeader
          variant="warning"
          title={resolveMessageContent(message.content, language)}
          subtitle={<Translation id="appShell.startFailure.coinsAreSafe" />}
        />
        <MessageLink messageCTA={message.cta} language={language} textVariant="body-md" />
      </VStack>
    </Box>
  );
}
