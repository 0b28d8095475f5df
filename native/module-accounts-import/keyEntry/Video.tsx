import { AnimatedView, LottieAnimation, type VectorAnimation } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { FadeIn } from 'react-native-reanimated';
import { Path, Rect } from 'react-native-svg';

const line = (y: number, width: number) => ({ x: 78, y, width, height: 6, rx: 3 });

/** Another wallet shows its account, opens the details and copies what is there. */
const drawClip = (lines: readonly number[]): VectorAnimation => ({
  width: 240,
  height: 240,
  duration: 4200,
  layers: [
    {
      draw: ({ illustrationBorderBrand, surfaceFillRaised }) => (
        <Rect
          x={60}
          y={16}
          width={120}
          height={208}
          rx={18}
          fill={surfaceFillRaised}
          stroke={illustrationBorderBrand}
          strokeWidth={3}
        />
      ),
    },
    {
      draw: ({ illustrationFillBrand }) => (
        <Rect x={78} y={40} width={84} height={84} rx={8} fill={illustrationFillBrand} />
      ),
      at: [0, 0.15, 0.25],
      moves: { opacity: [0, 0, 1] },
    },
    ...lines.map((width, place) => ({
      draw: ({ contentSecondary }: { contentSecondary: string }) => (
        <Rect {...line(140 + place * 14, width)} fill={contentSecondary} />
      ),
      at: [0, 0.3 + place * 0.08, 0.38 + place * 0.08],
      moves: { opacity: [0, 0, 1] },
    })),
    {
      draw: ({ contentBrand, contentButtonBrandPrimary }) => (
        <>
          <Rect x={92} y={188} width={56} height={22} rx={11} fill={contentBrand} />
          <Path
            d="M112 199l5 5 10-10"
            fill="none"
            stroke={contentButtonBrandPrimary}
            strokeWidth={3}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      ),
      at: [0, 0.7, 0.78, 0.96, 1],
      moves: { opacity: [0, 0, 1, 1, 0] },
    },
  ],
});

/** Where the key, or the address, is to be found. */
export const videos = {
  xpubImportBTC: drawClip([84, 76, 60]),
  xpubImportETH: drawClip([84, 44]),
};

type VideoProps = { name: keyof typeof videos; aspectRatio?: number };

export function Video({ name, aspectRatio = 1 }: VideoProps) {
  const { borders, colors } = useNativeStyles().utils;
  return (
    <AnimatedView
      entering={FadeIn}
      aria-hidden
      style={{
        aspectRatio,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius: borders.radii.r16,
        backgroundColor: colors.surfaceFillSunken,
      }}
    >
      <LottieAnimation source={videos[name]} />
    </AnimatedView>
  );
}
