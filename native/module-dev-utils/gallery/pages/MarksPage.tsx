import {
  Badge,
  BannerFull,
  BannerInline,
  BoxSkeleton,
  BUTTON_INTENTS,
  Card,
  CircularSpinner,
  CompoundRoundedIcon,
  Flag,
  flagSizes,
  HStack,
  IconCircle,
  IconSquare,
  InfoShapeSvg,
  ListItemSkeleton,
  Loader,
  type LoadingState,
  Pictogram,
  PictogramTitleHeader,
  PriceChangeBadge,
  ProgressBar,
  Spinner,
  SuccessShapeSvg,
  TextButton,
  WarningShapeSvg,
} from '@velto-native/atoms';
import { useState } from 'react';
import { Section } from '../Section';
import { UpdateProgressIndicatorDemo } from '../UpdateProgressIndicatorDemo';

const variants = ['success', 'info', 'warning', 'critical'] as const;
const bannerIntents = ['brand', 'neutral', 'info', 'warning', 'critical'] as const;

export const MarksPage = () => {
  const [loadingState, setLoadingState] = useState<LoadingState>('idle');
  return (
    <>
      <Section title="Badge">
        <HStack flexWrap="wrap" spacing="sp8" alignItems="center">
          {BUTTON_INTENTS.map((intent) => (
            <Badge key={intent} intent={intent} label={intent} icon="info" />
          ))}
          {BUTTON_INTENTS.map((intent) => (
            <Badge key={intent} intent={intent} label={intent} size="small" />
          ))}
        </HStack>
        <HStack spacing="sp8" flexWrap="wrap">
          {[0.05, 0, -0.1234, null].map((change) => (
            <PriceChangeBadge key={change} valuePercentageChange={change} />
          ))}
        </HStack>
      </Section>
      <Section title="Firmware update">
        <UpdateProgressIndicatorDemo />
      </Section>
      <Section title="Pictogram, shapes">
        <HStack spacing="sp8" flexWrap="wrap">
          {variants.map((variant) => (
            <Pictogram key={variant} variant={variant} size="medium" />
          ))}
        </HStack>
        <HStack spacing="sp4" flexWrap="wrap">
          <SuccessShapeSvg width={90} height={90} />
          <InfoShapeSvg width={90} height={90} />
          <WarningShapeSvg width={90} height={90} />
        </HStack>
        <Card>
          <PictogramTitleHeader
            variant="info"
            icon="coins"
            title="No coins yet"
            subtitle="Receive your first ones, or buy some."
          />
        </Card>
      </Section>
      <Section title="Tiles">
        <HStack spacing="sp8" alignItems="center" flexWrap="wrap">
          {BUTTON_INTENTS.map((intent) => (
            <IconCircle key={intent} intent={intent} name="coins" />
          ))}
          {BUTTON_INTENTS.map((intent) => (
            <IconSquare key={intent} intent={intent} icon="flagCheckered" />
          ))}
          <IconSquare icon={2} intent="brand" />
          <CompoundRoundedIcon
            containerSize={22}
            compoundIcons={[
              { name: 'piggyBank', color: 'contentBrand', size: 'small' },
              { name: 'warning', color: 'contentWarning', size: 'small' },
            ]}
          />
        </HStack>
      </Section>
      <Section title="Banners">
        {bannerIntents.map((intent) => (
          <BannerFull
            key={intent}
            intent={intent}
            title="This wallet has no backup yet"
            description="Without one nobody can restore it, not even we."
            primaryButtonLabel="Back it up"
          />
        ))}
        {bannerIntents.map((intent) => (
          <BannerInline key={intent} intent={intent} title="Fees are high right now." />
        ))}
      </Section>
      <Section title="Waiting">
        <HStack spacing="sp24" alignItems="center">
          <Spinner loadingState={loadingState} size={80} />
          <CircularSpinner size={40} />
          <Loader title="Loading" />
        </HStack>
        <HStack spacing="sp16" flexWrap="wrap">
          {(['idle', 'success', 'error'] as const).map((state) => (
            <TextButton key={state} onPress={() => setLoadingState(state)}>
              {state}
            </TextButton>
          ))}
        </HStack>
        <ProgressBar value={1} max={3} />
        <BoxSkeleton width="100%" height={24} />
        <Card noPadding>
          <ListItemSkeleton />
        </Card>
      </Section>
      <Section title="Flag">
        <HStack spacing="sp8" alignItems="center">
          {flagSizes.map((size) => (
            <Flag key={size} country="CZ" size={size} />
          ))}
          <Flag country="JP" size={40} />
          <Flag country="EU" size={40} />
        </HStack>
      </Section>
    </>
  );
};
