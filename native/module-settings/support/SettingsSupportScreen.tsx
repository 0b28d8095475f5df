/*
 * Puts together the support page of the settings: common questions, ways to get help, links about
 * the project, legal documents and the commit hash. The sections share no state, and each brings
 * the hooks that it needs. Taps lead to one of three places: the contact alert, another settings
 * screen, or a link opened through useOpenLink.
 */
import { DATA_PRIVACY_URL, DATA_TOS_MOBILE_URL, GITHUB_ROADMAP_URL } from '@korvel/urls';
import {
  AccordionItemText,
  AccordionList,
  Card,
  CompactCardWithIconLayout,
  RowsCard,
  TitledSection,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { SettingsStackRoutes } from '@velto-native/navigation';
import { SettingsPage } from '../SettingsPage';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';
import { AppCommitHash } from './AppCommitHash';
import { useContactSupportAlert } from './useContactSupportAlert';

/**
 * Built once when the module loads, which works because the texts are elements that get translated
 * when they render. The const assertion keeps the names as literals, so that an id such as
 * moduleSettings.faq.questions.coins.question keeps its exact type. A new name needs both a
 * question and an answer among the translations.
 */
const questions = (['coins', 'lostDevice', 'lostPhone', 'missingAmount'] as const).map((name) => ({
  title: <Translation id={`moduleSettings.faq.questions.${name}.question`} />,
  content: (
    <AccordionItemText>
      <Translation id={`moduleSettings.faq.questions.${name}.answer`} />
    </AccordionItemText>
  ),
}));

/**
 * The list gets the same array at every render, since the items live outside the component.
 */
const FaqCard = () => (
  <TitledSection title={<Translation id="moduleSettings.faq.title" />}>
    <Card>
      <AccordionList items={questions} />
    </Card>
  </TitledSection>
);

/**
 * The support row opens an alert first, as the user has to choose there what to share before the
 * chat opens. The log row stays in the app and goes through the settings stack.
 */
function NeedHelpSection() {
  const { showContactSupportAlert } = useContactSupportAlert();
  const navigateTo = useSettingsNavigateTo();
  return (
    <TitledSection title={<Translation id="moduleSettings.faq.needHelp.label" />}>
      <RowsCard>
        <CompactCardWithIconLayout
          noShadow
          icon="lifebuoy"
          title={<Translation id="moduleSettings.faq.needHelp.support" />}
          onPress={showContactSupportAlert}
          testID="@settings/contact-support"
        />
        <CompactCardWithIconLayout
          noShadow
          icon="fileTxt"
          title={<Translation id="moduleSettings.faq.needHelp.appLog" />}
          onPress={() => navigateTo(SettingsStackRoutes.SettingsAppLog)}
          testID="@settings/app-log"
        />
      </RowsCard>
    </TitledSection>
  );
}

function AboutUsBanners() {
  const openLink = useOpenLink();
  return (
    <TitledSection title={<Translation id="moduleSettings.aboutUs.title" />}>
      <RowsCard>
        <CompactCardWithIconLayout
          noShadow
          icon="flagCheckered"
          title={<Translation id="moduleSettings.aboutUs.roadmap.title" />}
          subtitle={<Translation id="moduleSettings.aboutUs.roadmap.subtitle" />}
          onPress={() => openLink(GITHUB_ROADMAP_URL)}
        />
      </RowsCard>
    </TitledSection>
  );
}

/**
 * Both documents open as links, so nothing here has to load or show them.
 */
function LegalSection() {
  const openLink = useOpenLink();
  return (
    <TitledSection title={<Translation id="moduleSettings.faq.legal.label" />}>
      <RowsCard>
        <CompactCardWithIconLayout
          noShadow
          icon="filePdf"
          title={<Translation id="moduleSettings.faq.legal.termsAndConditions" />}
          onPress={() => openLink(DATA_TOS_MOBILE_URL)}
        />
        <CompactCardWithIconLayout
          noShadow
          icon="filePdf"
          title={<Translation id="moduleSettings.faq.legal.privacyPolicy" />}
          onPress={() => openLink(DATA_PRIVACY_URL)}
        />
      </RowsCard>
    </TitledSection>
  );
}

/**
 * The hash stands last and renders nothing when there is none, so the page then simply ends with
 * the legal section.
 */
export const SettingsSupportScreen = () => (
  <SettingsPage
    spacing="sp32"
    title={<Translation id="moduleSettings.items.general.support.title" />}
  >
    <FaqCard />
    <NeedHelpSection />
    <AboutUsBanners />
    <LegalSection />
    <AppCommitHash />
  </SettingsPage>
);
