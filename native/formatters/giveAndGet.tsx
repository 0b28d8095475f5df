import {
  Card,
  CardDivider,
  HStack,
  ListRow,
  Text,
  useFittingHeadline,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { type ColorToken, useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { DiscreetAmountText, type DiscreetModeSetting } from './AmountText';

export type AssetRowProps = {
  picture: ReactNode;
  title: ReactNode;
  note?: ReactNode;
  /** As a formatter wrote it, without a sign. */
  amount: string;
  /** What that is worth. */
  value?: string;
  /** Without a direction the asset is just there. */
  direction?: 'in' | 'out';
  /** Where the amounts are what the screen is about. */
  isLarge?: boolean;
  /** The asset would be lost. */
  isDanger?: boolean;
  /** What the device is about to sign is never hidden. */
  discreetMode?: DiscreetModeSetting;
  testID?: string;
};

const signs = { in: '+', out: '−' };

/** Of the screen and of the card. */
const MARGINS = 64;

/** An asset that comes, goes or is there. Red is for danger alone: giving is no fault. */
export function AssetRow({
  picture,
  title,
  note,
  amount,
  value,
  direction,
  isLarge = false,
  isDanger = false,
  discreetMode,
  testID,
}: AssetRowProps) {
  const isTextLarge = useIsTextLarge();
  const color: ColorToken = direction === 'in' ? 'contentBrand' : 'contentPrimary';
  const written = direction ? `${signs[direction]}${amount}` : amount;
  const { maxFontSizeMultiplier } = useFittingHeadline(written.length, 'body-md-strong', MARGINS);
  return (
    <ListRow
      paddingHorizontal="sp16"
      paddingVertical={isLarge ? 'sp16' : 'sp12'}
      icon={!isTextLarge && picture}
      testID={testID}
      trailing={
        <>
          <DiscreetAmountText
            textAlign="right"
            variant={isLarge && !isTextLarge ? 'headline-sm' : 'body-md-strong'}
            color={isDanger ? 'contentCritical' : color}
            value={written}
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            discreetMode={discreetMode}
          />
          {value !== undefined && (
            <DiscreetAmountText
              variant="body-sm"
              color="contentSecondary"
              value={value}
              discreetMode={discreetMode}
            />
          )}
        </>
      }
    >
      <Text variant="body-md-strong">{title}</Text>
      {note !== undefined && (
        <Text variant="body-sm" color="contentSecondary">
          {note}
        </Text>
      )}
    </ListRow>
  );
}

const ARROW = 28;

const Arrow = () => {
  const { colors } = useNativeStyles().utils;
  return (
    <View style={{ zIndex: 1 }}>
      <CardDivider horizontalPadding={0} />
      <View
        style={{
          position: 'absolute',
          top: -ARROW / 2,
          left: 22,
          width: ARROW,
          height: ARROW,
          borderRadius: ARROW / 2,
          borderWidth: 1,
          alignItems: 'center',
          justifyContent: 'center',
          borderColor: colors.borderNeutral,
          backgroundColor: colors.surfaceFillRaised,
        }}
      >
        <Icon name="caretDown" size="medium" color="contentSecondary" />
      </View>
    </View>
  );
};

type Asset = Omit<AssetRowProps, 'isLarge' | 'direction'>;

type GiveAndGetProps = {
  give: readonly Asset[];
  get: readonly Asset[];
  /** Belongs to the amounts: a fee, who tried it out. */
  children?: ReactNode;
  testID?: string;
};

/** What leaves the wallet above what arrives: of a trade, a deposit or a signature. */
export const GiveAndGet = ({ give, get, children, testID }: GiveAndGetProps) => {
  const rows = (assets: readonly Asset[], direction: 'in' | 'out') =>
    assets.map((asset, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: assets of one signature keep their places
      <AssetRow key={place} isLarge direction={direction} {...asset} />
    ));
  return (
    <Card noPadding testID={testID}>
      {rows(give, 'out')}
      {give.length > 0 && get.length > 0 && <Arrow />}
      {rows(get, 'in')}
      {Children.toArray(children).length > 0 && (
        <>
          <CardDivider horizontalPadding={0} />
          {children}
        </>
      )}
    </Card>
  );
};

export type Share = {
  title: ReactNode;
  /** Left out where rows of the same colours follow. */
  value?: string;
  share: number;
  color: ColorToken;
};

const Bar = ({ shares }: { shares: readonly Share[] }) => {
  const { colors } = useNativeStyles().utils;
  return (
    <HStack spacing="sp4" aria-hidden>
      {shares.map(({ share, color }) => (
        <View
          key={color}
          style={{ flex: share, height: 6, borderRadius: 4, backgroundColor: colors[color] }}
        />
      ))}
    </HStack>
  );
};

/** A whole and its parts, each in a colour of its own. */
export const ShareBar = ({ shares }: { shares: readonly Share[] }) => {
  const { colors } = useNativeStyles().utils;
  const written = shares.filter(({ value }) => value !== undefined);
  return (
    <VStack spacing="sp12">
      <Bar shares={shares.filter(({ share }) => share > 0)} />
      {written.length > 0 && (
        <HStack flexWrap="wrap" style={{ columnGap: 20, rowGap: 4 }}>
          {written.map(({ title, value, color }) => (
            <HStack key={color} alignItems="center" spacing="sp6" style={{ maxWidth: '100%' }}>
              <View
                style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors[color] }}
              />
              <HStack flexWrap="wrap" style={{ flexShrink: 1, columnGap: 6 }}>
                <Text variant="body-sm" color="contentSecondary">
                  {title}
                </Text>
                <DiscreetAmountText variant="body-sm-strong" value={value} />
              </HStack>
            </HStack>
          ))}
        </HStack>
      )}
    </VStack>
  );
};
