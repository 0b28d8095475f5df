/*
 * Asks in an alert whether system information may go along, then opens the support chat. The
 * checkbox state lives inside the alert's appendix, which hands it out through a ref as two
 * getters. The primary button reads them at the moment of the press, reports the choice and opens
 * the matching link.
 */
import { selectIsAnalyticsEnabled } from '@velto-common/analytics';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { CheckBox, HStack, PressableOpacity, Text, VStack } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { useNativeStyles } from '@velto-native/theme';
import { type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { selectSupportChatUrl } from './supportChat';

/**
 * The bridge between the appendix, which knows the answer, and the button handler, which is made
 * before there is one.
 */
type Answers = { getSupportChatUrl: () => string; getIsSystemInfoShared: () => boolean };

/** Asks whether support may see what the user runs. The alert reads the answer when it is left. */
function ContactSupportAlertAppendix({ ref }: { ref: Ref<Answers> }) {
  const { colors, borders } = useNativeStyles().utils;
  const { translate } = useTranslate();
  // The analytics setting gives only the starting value. From then on the checkbox decides, and it
  // does not write back to the setting.
  const [isShared, setIsShared] = useState(useSelector(selectIsAnalyticsEnabled));
  // Worked out again at each toggle, so the link is ready before the button is pressed.
  const url = useSelector((state) => selectSupportChatUrl(state, isShared));
  // Both dependencies are needed: without them the getters would go on returning the link and the
  // choice of an earlier render.
  useImperativeHandle(
    ref,
    () => ({ getSupportChatUrl: () => url, getIsSystemInfoShared: () => isShared }),
    [url, isShared],
  );
  const label = 'moduleSettings.faq.needHelp.contactSupportAlert.toggleLabel';
  return (
    <VStack spacing="sp12">
      <PressableOpacity accessible={false} tabIndex={-1} onPress={() => setIsShared(!isShared)}>
        <HStack
          alignItems="center"
          spacing="sp12"
          padding="sp12"
          style={{ borderRadius: borders.radii.r12, backgroundColor: colors.surfaceFillPage }}
        >
          <CheckBox
            isChecked={isShared}
            onChange={setIsShared}
            accessibilityLabel={translate(label)}
            testID="@contact-support-alert/share-info-switch"
          />
          <Text variant="body-md-strong" style={{ flexShrink: 1 }}>
            <Translation id={label} />
          </Text>
        </HStack>
      </PressableOpacity>
      <Text color="contentSecondary">
        <Translation id="moduleSettings.faq.needHelp.contactSupportAlert.description" />
      </Text>
    </VStack>
  );
}

export function useContactSupportAlert() {
  const { showAlert } = useAlert();
  const openLink = useOpenLink();
  const { analytics } = useServices(injectNativeAnalytics);
  // Owned by the hook and filled by the appendix while that is mounted; it is null before and
  // after.
  const answers = useRef<Answers>(null);
  const showContactSupportAlert = useCallback(() => {
    const openChat = async () => {
      // With no appendix mounted there is no answer to go by, so nothing is reported or opened.
      if (!answers.current) return;
      const { getIsSystemInfoShared, getSupportChatUrl } = answers.current;
      // Reported before the link opens, so a link that fails to open is counted too.
      analytics.report({
        type: events.guideSupportChatOpenedEvent.name,
        payload: { systemInfoShared: getIsSystemInfoShared(), platform: 'mobile' },
      });
      await openLink(getSupportChatUrl());
    };
    showAlert({
      title: <Translation id="moduleSettings.faq.needHelp.contactSupportAlert.title" />,
      textAlign: 'left',
      appendix: <ContactSupportAlertAppendix ref={answers} />,
      primaryButtonTitle: (
        <Translation id="moduleSettings.faq.needHelp.contactSupportAlert.primaryButton" />
      ),
      primaryButtonIconRight: 'arrowLineUpRight',
      onPressPrimaryButton: openChat,
      secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
      testID: '@contact-support-alert',
    });
  }, [showAlert, openLink, analytics]);
  return { showContactSupportAlert };
}
