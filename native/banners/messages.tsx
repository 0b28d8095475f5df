/*
 * Shows remote messages from the store as inline banners. The renderer stacks all active banner
 * messages, each behind its own error boundary, while ContextMessage shows the one that belongs to
 * a given context. Both pass the message's variant through toIntent, and links in the stacked
 * banners appear only if canHandleCtaAction accepts them.
 */
import {
  type MessageCta,
  type MessageSystemMessage,
  messageSystemActions,
  resolveMessageContent,
  selectActiveBannerMessages,
  selectContextMessageContent,
} from '@velto-common/message-system';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  BannerInline,
  type BannerInlineProps,
  intentToColorMap,
  Text,
  type UiIntent,
  VStack,
} from '@velto-native/atoms';
import { ErrorBoundary } from '@velto-native/error-reporting';
import { selectLocale, Translation } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import type { TypographyVariant } from '@velto-native/theme';

/** The maker may name an intent that this version does not know. */
export const toIntent = (variant?: string): UiIntent =>
  variant && Object.hasOwn(intentToColorMap, variant) ? (variant as UiIntent) : 'warning';

/**
 * True only for an external link that has an address and a label with text in this language. For
 * any other action, or without a call to action, nothing is offered that could be pressed.
 */
export const canHandleCtaAction = (cta: MessageCta | undefined, language: string): boolean =>
  cta?.action === 'external-link' &&
  !!cta.link &&
  !!cta.label &&
  !!resolveMessageContent(cta.label, language);

type MessageLinkProps = {
  messageCTA?: MessageCta;
  language: string;
  textVariant?: TypographyVariant;
};

export function MessageLink({ messageCTA, language, textVariant = 'body-sm' }: MessageLinkProps) {
  // The check also covers a missing messageCTA, but the compiler can't infer that from a plain
  // boolean, hence the optional chaining below.
  if (!canHandleCtaAction(messageCTA, language)) return null;
  return (
    <Link
      isUnderlined
      label={resolveMessageContent(messageCTA?.label, language)}
      href={messageCTA?.link}
      textColor="contentPrimary"
      textPressedColor="contentSecondary"
      textVariant={textVariant}
    />
  );
}

function MessageBanner({ message }: { message: MessageSystemMessage }) {
  const language = useSelector(selectLocale);
  const dispatch = useDispatch();
  // The text may turn out empty. The space before the link is therefore added only when there is
  // both a text and a link to keep apart.
  const text = resolveMessageContent(message.content, language);
  const dismiss = () => dispatch(messageSystemActions.dismissMessage({ id: message.id }));
  // For a message that can't be dismissed, the spread adds nothing, so the banner gets neither a
  // button label nor a handler.
  return (
    <BannerInline
      intent={toIntent(message.variant)}
      title={
        <>
          {text}
          {text && canHandleCtaAction(message.cta, language) ? ' ' : ''}
          <MessageLink messageCTA={message.cta} language={language} />
        </>
      }
      {...(message.dismissible && {
        buttonLabel: <Translation id="generic.buttons.close" />,
        onButtonPress: dismiss,
      })}
    />
  );
}

/**
 * Reads the same list as the renderer below, so the two agree on whether there is a banner.
 */
export const useIsMessageSystemBannerVisible = (): boolean =>
  useSelector(selectActiveBannerMessages).length > 0;

export function MessageSystemBannerRenderer({ topSafeAreaInset }: { topSafeAreaInset: number }) {
  const messages = useSelector(selectActiveBannerMessages);
  // Without messages the padding for the safe area goes too, so no empty strip is left at the top.
  if (!messages.length) return null;
  // With a boundary around each message, one that can't be drawn leaves the others standing.
  return (
    <VStack spacing="sp4" style={{ paddingTop: topSafeAreaInset }}>
      {messages.map((message) => (
        <ErrorBoundary key={message.id}>
          <MessageBanner message={message} />
        </ErrorBoundary>
      ))}
    </VStack>
  );
}

/**
 * Intent and title come from the message itself, so callers can set only the remaining banner
 * props.
 */
type ContextMessageProps = Partial<Omit<BannerInlineProps, 'intent' | 'title'>> & {
  context: string;
};

/** A message inside of the screen that it is about. */
export const ContextMessage = (props: ContextMessageProps) => (
  <ErrorBoundary>
    <ContextBanner {...props} />
  </ErrorBoundary>
);

/**
 * Kept apart from ContextMessage so that its selectors run inside the boundary.
 */
function ContextBanner({ context, ...props }: ContextMessageProps) {
  const locale = useSelector(selectLocale);
  const message = useSelector((state) => selectContextMessageContent(state, context, locale));
  if (!message) return null;
  const { content, cta, variant } = message;
  // The selector was given the locale, so the label is used as it comes, without resolving it
  // again. A link needs both its address and its label.
  const link = cta?.link && cta.label ? cta : undefined;
  return (
    <BannerInline
      {...props}
      intent={toIntent(variant)}
      title={
        <Text variant="body-xs">
          {content}
          {content && link ? ' ' : ''}
          {link && (
            <Link
              isUnderlined
              label={link.label}
              href={link.link}
              textColor="contentPrimary"
              textPressedColor="contentSecondary"
              textVariant="body-xs"
            />
          )}
        </Text>
      }
    />
  );
}
