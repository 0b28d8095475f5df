import { injectGetCryptoIcon, injectGetTokenLogoIdentifiers } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import { getNetworkOptional } from '@velto-common/wallet-config';
import { prepareNativeStyle, useNativeStyles, useTextScale } from '@velto-native/theme';
import type { NetworkSymbol } from '@velto-networks/core';
import { Image } from 'expo-image';
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { getAssetLogoUrl, getNativeAssetIconSymbol } from './coinImages';
import { MAX_FONT_SIZE_MULTIPLIER } from './Icon';
import { NetworkIcon } from './NetworkIcon';

export const tokenIconSizes = {
  tiny: 16,
  extraSmall: 24,
  small: 32,
  medium: 40,
  large: 48,
  extraLarge: 64,
} as const;

export type TokenIconSize = keyof typeof tokenIconSizes;

const badgeSizes: Record<TokenIconSize, number> = {
  tiny: 8,
  extraSmall: 8,
  small: 12,
  medium: 16,
  large: 20,
  extraLarge: 24,
};

const IMAGE_DENSITY = 2;

const placeholderStyle = prepareNativeStyle<{ size: number }>(({ colors, borders }, { size }) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: size,
  height: size,
  borderRadius: borders.radii.round,
  backgroundColor: colors.surfaceFillPage,
}));

const letterStyle = prepareNativeStyle<{ scale: number }>(({ colors, typography }, { scale }) => ({
  ...typography['body-md'],
  fontSize: typography['body-md'].fontSize * scale,
  lineHeight: typography['body-md'].lineHeight * scale,
  color: colors.contentPrimary,
}));

type TokenIconPlaceholderProps = {
  placeholder: string;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  size?: number;
};

export function TokenIconPlaceholder({
  placeholder,
  accessibilityLabel,
  containerStyle,
  size = tokenIconSizes.medium,
}: TokenIconPlaceholderProps) {
  const { applyStyle } = useNativeStyles();
  // Small tiles get a small letter, whatever the reader's text size.
  const most = Math.min(MAX_FONT_SIZE_MULTIPLIER, size / 24);
  const scale = useTextScale(MAX_FONT_SIZE_MULTIPLIER);
  const [letter = 'T'] = placeholder;
  return (
    <View
      accessible={accessibilityLabel !== undefined}
      accessibilityLabel={accessibilityLabel}
      style={[applyStyle(placeholderStyle, { size }), containerStyle]}
    >
      <Text
        aria-hidden
        maxFontSizeMultiplier={most}
        style={applyStyle(letterStyle, { scale: Math.min(scale, most) })}
      >
        {letter}
      </Text>
    </View>
  );
}

type Logo = { networkSymbol: string; contractAddress?: string; points: number };

/** Where the picture of a token may be found, best first; for some networks the answer comes late. */
function useLogoUrls({ networkSymbol, contractAddress, points }: Logo): string[] {
  const { getTokenLogoIdentifiers } = useServices(injectGetTokenLogoIdentifiers);
  const coingeckoId = getNetworkOptional(networkSymbol)?.coingeckoId;
  const found = useMemo(
    () =>
      coingeckoId && contractAddress ? getTokenLogoIdentifiers(networkSymbol, contractAddress) : [],
    [coingeckoId, networkSymbol, contractAddress, getTokenLogoIdentifiers],
  );
  const [late, setLate] = useState<{ found: unknown; identifiers: string[] }>();
  useEffect(() => {
    if (Array.isArray(found)) return;
    let isWanted = true;
    found.then(
      (identifiers) => isWanted && setLate({ found, identifiers }),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [found]);

  if (!coingeckoId) return [];
  const identifiers = Array.isArray(found) ? found : late?.found === found ? late.identifiers : [];
  return identifiers.map((identifier) =>
    getAssetLogoUrl({
      coingeckoId,
      contractAddress: identifier,
      density: IMAGE_DENSITY,
      size: points,
    }),
  );
}

// Most tokens have no picture: a long list must not ask for them again at each scroll. After a while
// it may, as the phone may have been offline.
const FORGET_AFTER_MS = 60_000;
const missingSince = new Map<string, number>();
const isKnownMissing = (url: string) =>
  Date.now() - (missingSince.get(url) ?? Number.NEGATIVE_INFINITY) < FORGET_AFTER_MS;

type TokenLogoProps = Logo & { tokenSymbol?: string | null };

function TokenLogo({ tokenSymbol, ...logo }: TokenLogoProps) {
  const urls = useLogoUrls(logo);
  const [, redraw] = useState(0);
  const url = urls.find((candidate) => !isKnownMissing(candidate));
  const size = logo.points;
  if (!url) return <TokenIconPlaceholder placeholder={tokenSymbol ?? ''} size={size} />;
  return (
    <Image
      source={{ uri: url }}
      recyclingKey={url}
      contentFit="cover"
      accessible={false}
      onError={() => {
        missingSince.set(url, Date.now());
        redraw((count) => count + 1);
      }}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}

const ringStyle = prepareNativeStyle<{ radius: number }>(({ colors, borders }, { radius }) => ({
  borderRadius: radius,
  borderWidth: borders.widths.large,
  borderColor: colors.surfaceFillRaised,
  margin: -borders.widths.large,
}));

const badgeStyle = prepareNativeStyle<{ size: number }>(({ colors, borders }, { size }) => ({
  position: 'absolute',
  right: -2,
  bottom: -2,
  overflow: 'hidden',
  borderWidth: borders.widths.small,
  borderColor: colors.borderNeutral,
  borderRadius: size / 3,
  backgroundColor: colors.surfaceFillRaised,
}));

export type TokenIconProps = {
  networkSymbol: string;
  tokenSymbol?: string | null;
  /** Absent for the network's own coin. */
  contractAddress?: string | null;
  size?: TokenIconSize | number;
  showNetworkIcon?: boolean;
  /** In a stack of pictures: which of the two is set off from the one below by a ring. */
  wrappedTokenIcon?: 'token' | 'network';
  testID?: string;
};

/** The round picture of a coin or a token. */
export function TokenIcon({
  networkSymbol,
  tokenSymbol,
  contractAddress,
  size = 'medium',
  showNetworkIcon = false,
  wrappedTokenIcon,
  testID,
}: TokenIconProps) {
  const { applyStyle } = useNativeStyles();
  const { getCryptoIcon } = useServices(injectGetCryptoIcon);
  const points = typeof size === 'number' ? size : tokenIconSizes[size];
  const badgeSize = typeof size === 'number' ? Math.round(size * 0.4) : badgeSizes[size];
  const coin = contractAddress ? undefined : getCryptoIcon(getNativeAssetIconSymbol(networkSymbol));
  const isBadgeShown = showNetworkIcon && getNetworkOptional(networkSymbol) !== undefined;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      testID={testID}
      style={{ width: points, height: points }}
    >
      <View style={wrappedTokenIcon === 'token' && applyStyle(ringStyle, { radius: points })}>
        {coin ? (
          <SvgXml xml={coin} width={points} height={points} />
        ) : (
          <TokenLogo
            networkSymbol={networkSymbol}
            contractAddress={contractAddress ?? undefined}
            tokenSymbol={tokenSymbol}
            points={points}
          />
        )}
      </View>
      {isBadgeShown && (
        <View
          style={[
            applyStyle(badgeStyle, { size: badgeSize }),
            wrappedTokenIcon === 'network' && applyStyle(ringStyle, { radius: badgeSize / 3 }),
          ]}
        >
          <NetworkIcon symbol={networkSymbol as NetworkSymbol} size={badgeSize} />
        </View>
      )}
    </View>
  );
}
