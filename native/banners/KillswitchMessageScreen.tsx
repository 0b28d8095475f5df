/*
 * Covers the app with a full-screen notice while the store holds an active killswitch message, and
 * renders nothing otherwise. The message goes to Reason, which resolves its text for the current
 * locale and adds its link. If that throws, an error boundary shows a fixed, translated warning in
 * its place.
 */
import {
  type MessageSystemMessage,
  resolveMessageContent,
  selectActiveKillswitchMessage,
} from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { ErrorBoundary } from '@velto-native/error-reporting';
import { selectLocale, Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MessageLink } from './messages';

/**
 * A component of its own, so that whatever throws while the message is resolved does so below the
 * error boundary. Done in the screen itself, it would be out of the boundary's reach.
 */
function Reason({ message }: { message: MessageSystemMessage }) {
  const language = useSelector(selectLocale);
  return (
    <VStack spacing="sp16" alignItems="center">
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
  const { colors, spacings } = useNativeStyles().utils;
  const { top, bottom } = useSafeAreaInsets();
  // Stays below the hooks: they have to run in the same order whether there is a message or not.
  if (!message) return null;
  // The content grows to at least the full height, which centres a short reason, while a long one
  // can still be scrolled. The insets are added to the padding, so text keeps clear of notches and
  // system bars.
  return (
    <ScrollView
      testID="@message-system/killswitch"
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.surfaceFillPage }]}
      contentContainerStyle={{
        flexGrow: 1,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: spacings.sp24,
        paddingTop: top + spacings.sp24,
        paddingBottom: bottom + spacings.sp24,
      }}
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
    </ScrollView>
  );
}
