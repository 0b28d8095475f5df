import { useAlert } from '@velto-native/alerts';
import { PressableOpacity, Text, VStack } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import type { ReactNode } from 'react';

type SectionProps = { title: ReactNode; content: ReactNode };

export const AddressReviewSheetSection = ({ title, content }: SectionProps) => (
  <VStack spacing="sp4">
    <Text variant="body-md-strong">{title}</Text>
    <Text color="contentSecondary">{content}</Text>
  </VStack>
);

type AddressReviewHelpSheetProps = {
  title?: ReactNode;
  subtitle?: ReactNode;
  body: ReactNode;
  /** What the help is about, for those who can't see the step beside it. */
  labelId: TranslationKey;
};

export function AddressReviewHelpSheet({
  title,
  subtitle,
  body,
  labelId,
}: AddressReviewHelpSheetProps) {
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  const open = () =>
    showAlert({
      title,
      description: subtitle,
      appendix: body,
      textAlign: 'left',
      titleSpacing: 'sp4',
      primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
    });
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={translate(labelId)}
      hitSlop={12}
      onPress={open}
    >
      <Icon name="question" size="large" color="contentSecondary" />
    </PressableOpacity>
  );
}

const origin = 'moduleSend.review.address.originBottomSheet';

export const AddressOriginHelpButton = () => (
  <AddressReviewHelpSheet
    labelId={`${origin}.title`}
    title={
      <Text variant="headline-sm">
        <Translation id={`${origin}.title`} />
      </Text>
    }
    subtitle={<Translation id={`${origin}.subtitle`} />}
    body={
      <VStack spacing="sp16">
        <AddressReviewSheetSection
          title={<Translation id={`${origin}.exchange.header`} />}
          content={<Translation id={`${origin}.exchange.body`} />}
        />
        <AddressReviewSheetSection
          title={<Translation id={`${origin}.person.header`} />}
          content={<Translation id={`${origin}.person.body`} />}
        />
      </VStack>
    }
  />
);

const compare = 'moduleSend.review.address.compareBottomSheet';

export const CompareAddressHelpButton = () => (
  <AddressReviewHelpSheet
    labelId={`${compare}.why.header`}
    body={
      <VStack spacing="sp16">
        <AddressReviewSheetSection
          title={<Translation id={`${compare}.why.header`} />}
          content={<Translation id={`${compare}.why.body`} />}
        />
        <AddressReviewSheetSection
          title={<Translation id={`${compare}.how.header`} />}
          content={<Translation id={`${compare}.how.body`} />}
        />
      </VStack>
    }
  />
);
