import {
  type MessageSystemMessage,
  resolveMessageContent,
  selectActiveKillswitchMessage,
} from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { Box, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { ErrorBoundary } from '@velto-native/error-reporting';
import { selectLocale, Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { StyleSheet } from 'react-native';
import { MessageLink } from './messages';

function Reason({ message }: { message: MessageSystemMessage }) {
  const language = useSelector(selectLocale);
  return (
    <VStack flex={1} spacing="sp16" alignItems="center" justifyContent="center">
      <PictogramTitleHeader
        variant="warning"
        title={resolveMessageContent(message.content, language)}
        subtitle={<Translation id="appShell.startFailure.coinsAreSafe" />}
      />
      <MessageLink messageCTA={message.cta} language={language} textVariant="body-md" />
    </VStack>
  );
}

/** Lies over the whole app while the maker has stopped this version, and says why. */
export function KillswitchMessageScreen() {
  const message = useSelector(selectActiveKillswitchMessage);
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
      {/* The app stays stopped, even where this version cannot draw the reason. */}
      <ErrorBoundary
        fallback={
          <PictogramTitleHeader
            variant="warning"
            title={<Translation id="banner.stopped" />}
            subtitle={<Translation id="appShell.startFailure.coinsAreSafe" />}
          />
        }
      >
        <Reason message={message} />
      </ErrorBoundary>
    </Box>
  );
}
