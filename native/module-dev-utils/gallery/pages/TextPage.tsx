import { BlurUrls, HStack, Text, VStack } from '@velto-native/atoms';
import { Icon, type IconName, iconNames } from '@velto-native/icons';
import { type TypographyVariant, typographyStylesBase, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';
import { Section } from '../Section';

const variants = Object.keys(typographyStylesBase) as TypographyVariant[];

export const TextPage = () => {
  const { colors, borders } = useNativeStyles().utils;
  return (
    <>
      <Section title="Text">
        {variants.map((variant) => (
          <Text key={variant} variant={variant}>
            {variant} 1,048.07
          </Text>
        ))}
        <Text color="contentSecondary">
          Inside of a text, <Text variant="body-md-strong">a strong one</Text> and{' '}
          <Text color="contentBrand">a coloured one</Text> keep the rest.
        </Text>
        <BlurUrls text="Claim at example.xyz now" />
      </Section>
      <Section title="Colours">
        <HStack flexWrap="wrap" spacing="sp8">
          {Object.entries(colors).map(([name, color]) => (
            <VStack key={name} spacing="sp2" style={{ width: 104 }}>
              <View
                style={{
                  height: 32,
                  borderRadius: borders.radii.r8,
                  borderWidth: 1,
                  borderColor: colors.borderNeutral,
                  backgroundColor: color,
                }}
              />
              <Text variant="body-xs" color="contentSecondary" numberOfLines={2}>
                {name}
              </Text>
            </VStack>
          ))}
        </HStack>
      </Section>
      <Section title="Icons">
        <HStack flexWrap="wrap" spacing="sp12">
          {iconNames.map((name: IconName) => (
            <Icon key={name} name={name} accessibilityLabel={name} />
          ))}
        </HStack>
      </Section>
    </>
  );
};
