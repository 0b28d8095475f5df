import type { TokenAddress } from '@velto-common/wallet-types';
import { HStack, Text } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { View } from 'react-native';

const SLOTS = 3;
const SIZE = 20;

type ClaimToken = { networkSymbol: NetworkSymbol; contractAddress: TokenAddress };

/** Shows pictures of some tokens, and how many more there are. */
export function EarnClaimTokenIconSet({ tokens }: { tokens: readonly ClaimToken[] }) {
  const { colors, spacings } = useNativeStyles().utils;
  const visibleCount = tokens.length > SLOTS ? SLOTS - 1 : SLOTS;
  const overflow = tokens.length - visibleCount;
  return (
    <HStack spacing={0} alignItems="center" testID="@earn/claim-token-icons">
      {tokens.slice(0, visibleCount).map((token, place) => (
        <View
          key={`${token.networkSymbol}-${token.contractAddress}`}
          style={{ marginLeft: place ? -spacings.sp8 : 0 }}
        >
          <TokenIcon {...token} size={SIZE} />
        </View>
      ))}
      {overflow > 0 && (
        <View
          testID="@earn/claim-token-icons/overflow"
          style={{
            marginLeft: -spacings.sp8,
            width: SIZE,
            height: SIZE,
            borderRadius: SIZE / 2,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.elementFillContrast,
          }}
        >
          <Text variant="body-xs" color="contentPrimaryInverse">{`+${overflow}`}</Text>
        </View>
      )}
    </HStack>
  );
}
