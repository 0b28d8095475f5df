import { TokenIcon } from '@velto-native/icons';
import { useNativeStyles } from '@velto-native/theme';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

const disc = { alignItems: 'center', justifyContent: 'center', borderRadius: 80 } as const;

/** Shows large what an offer is about. */
export function CoinPictogram(coin: Omit<ComponentProps<typeof TokenIcon>, 'size'>) {
  const { colors } = useNativeStyles().utils;
  return (
    <View
      style={{ ...disc, width: 112, height: 112, backgroundColor: colors.elementFillBrandSofter }}
    >
      <View
        style={{ ...disc, width: 84, height: 84, backgroundColor: colors.elementFillBrandSoft }}
      >
        <TokenIcon {...coin} size={56} />
      </View>
    </View>
  );
}
