// The device goes, and its wallet leaves the phone.
import type { VectorAnimation } from '@velto-native/atoms';
import { Circle, G, Path, Rect } from 'react-native-svg';

type Layer = VectorAnimation['layers'][number];

const AT = [0, 0.25, 0.45, 0.7, 0.95, 1];

const phone: Layer = {
  draw: ({ illustrationFillBrand, illustrationBorderBrand }) => (
    <G stroke={illustrationBorderBrand} strokeWidth={3}>
      <Rect x={24} y={16} width={72} height={128} rx={12} fill={illustrationFillBrand} />
      <Path d="M52 134h16" strokeLinecap="round" />
    </G>
  ),
};

const wallet: Layer = {
  at: AT,
  moves: { opacity: [1, 1, 1, 0, 0, 1], translateY: [0, 0, 0, -14, 0, 0] },
  draw: ({ surfaceFillRaised, illustrationBorderBrand }) => (
    <G stroke={illustrationBorderBrand} strokeWidth={2.5}>
      <Rect x={34} y={56} width={52} height={36} rx={6} fill={surfaceFillRaised} />
      <Circle cx={74} cy={74} r={4} fill={illustrationBorderBrand} />
    </G>
  ),
};

const device: Layer = {
  at: AT,
  moves: { translateX: [0, 0, 26, 26, 26, 0], opacity: [1, 1, 0.4, 0.4, 0.4, 1] },
  draw: ({ illustrationFillBrand, illustrationBorderBrand }) => (
    <G stroke={illustrationBorderBrand} strokeWidth={3}>
      <Rect x={148} y={44} width={44} height={66} rx={8} fill={illustrationFillBrand} />
      <Rect x={156} y={52} width={28} height={30} rx={3} fill="none" strokeWidth={2} />
    </G>
  ),
};

const link = (path: string): Layer => ({
  at: AT,
  moves: { opacity: [1, 1, 0, 0, 0, 1] },
  draw: ({ illustrationBorderBrand }) => (
    <Path
      d={path}
      fill="none"
      stroke={illustrationBorderBrand}
      strokeWidth={3}
      strokeLinecap="round"
    />
  ),
});

const play = (connection: Layer): VectorAnimation => ({
  width: 224,
  height: 160,
  duration: 4000,
  layers: [phone, wallet, connection, device],
});

export const cableAnimation = play(link('M96 124c40 22 74 20 74-12'));
export const bluetoothAnimation = play(
  link('M106 70c6 5 6 13 0 18M116 62c11 9 11 25 0 34M126 54c16 13 16 37 0 50'),
);
