// What helps when a wireless device does not connect.
import { DeviceModelInternal } from '@korvel/device-models';
import { LottieAnimation, TextButton, type VectorAnimation, VStack } from '@velto-native/atoms';
import { useBluetoothSettings } from '@velto-native/bluetooth';
import { DeviceElements, deviceShapes } from '@velto-native/device-pictures';
import { Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { Platform } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

const ROWS = [0, 1, 2];

/** The phone's own list of devices: a switch at its top, one device with a way into its details. */
function BluetoothSettingsIllustration({ hasRoundCards }: { hasRoundCards: boolean }) {
  const { colors } = useNativeStyles().utils;
  const radius = hasRoundCards ? 14 : 4;
  return (
    <Svg aria-hidden width="100%" height={150} viewBox="0 0 240 150">
      <Rect
        x={20}
        y={1}
        width={200}
        height={180}
        rx={22}
        fill={colors.surfaceFillPage}
        stroke={colors.elementBorderField}
        strokeWidth={2}
      />
      <Rect
        x={34}
        y={18}
        width={172}
        height={32}
        rx={radius}
        fill={colors.elementFillNeutralSoft}
      />
      <Rect x={46} y={31} width={60} height={6} rx={3} fill={colors.contentSecondary} />
      <Rect x={166} y={26} width={28} height={16} rx={8} fill={colors.contentBrand} />
      <Circle cx={186} cy={34} r={6} fill={colors.surfaceFillPage} />
      {ROWS.map((row) => (
        <G key={row} y={62 + row * 32}>
          <Rect
            x={34}
            width={172}
            height={28}
            rx={radius}
            fill={row ? colors.elementFillNeutralSoft : colors.elementFillBrandSofter}
          />
          <Rect
            x={46}
            y={11}
            width={row === 1 ? 48 : 70}
            height={6}
            rx={3}
            fill={row ? colors.contentTertiary : colors.contentBrand}
          />
          {!row && (
            <G>
              <Circle
                cx={190}
                cy={14}
                r={7}
                fill="none"
                stroke={colors.contentBrand}
                strokeWidth={2}
              />
              <Path d="M190 11v.5M190 13.5v4" stroke={colors.contentBrand} strokeWidth={2} />
            </G>
          )}
        </G>
      ))}
    </Svg>
  );
}

export function BluetoothPairingSettings() {
  const { openBluetoothSettings } = useBluetoothSettings();
  return (
    <VStack spacing="sp24" alignItems="center">
      <BluetoothSettingsIllustration hasRoundCards={Platform.OS !== 'android'} />
      <TextButton
        intent="info"
        priority="primary"
        isUnderlined
        iconRight="arrowSquareOut"
        onPress={openBluetoothSettings}
      >
        <Translation id="moduleConnectDevice.helpModal.pairing.settings.goToSettingsButton" />
      </TextButton>
    </VStack>
  );
}

const WIDTH = 280;
const HEIGHT = 180;
const { width, height } = deviceShapes[DeviceModelInternal.QF30];
const SCALE = 0.75;
const device = { x: WIDTH - width * SCALE - 20, y: (HEIGHT - height * SCALE) / 2 };
const phone = { x: 20, y: 12, width: 84, height: 156 };
const question = { x: phone.x + 10, y: 70, width: phone.width - 20, height: 46 };
const answer = { x: question.x + 8, y: question.y + 26, width: question.width - 16, height: 13 };

/** The device calls, the phone asks whether to pair, and is told to. */
const pairing: VectorAnimation = {
  width: WIDTH,
  height: HEIGHT,
  duration: 4000,
  layers: [
    {
      draw: (colors) => (
        <G>
          <Rect
            {...phone}
            rx={14}
            fill={colors.elementFillField}
            stroke={colors.elementBorderField}
            strokeWidth={2}
          />
          <G x={device.x} y={device.y} scale={SCALE}>
            <DeviceElements model={DeviceModelInternal.QF30} />
          </G>
        </G>
      ),
    },
    ...ROWS.map((wave) => ({
      draw: (colors: { contentBrand: string }) => (
        <Path
          d={`M${device.x - 14 - wave * 11} ${HEIGHT / 2 - 9 - wave * 7}q${-7 - wave * 3} ${9 + wave * 7} 0 ${18 + wave * 14}`}
          stroke={colors.contentBrand}
          strokeWidth={3}
          strokeLinecap="round"
          fill="none"
        />
      ),
      at: [0.05 + wave * 0.06, 0.12 + wave * 0.06, 0.9, 0.96],
      moves: { opacity: [0, 1, 1, 0] },
    })),
    {
      draw: (colors) => (
        <G>
          <Rect {...question} rx={8} fill={colors.elementFillNeutralSoft} />
          <Rect
            x={question.x + 8}
            y={question.y + 10}
            width={34}
            height={5}
            rx={2.5}
            fill={colors.contentSecondary}
          />
          <Rect {...answer} rx={6.5} fill="none" stroke={colors.contentBrand} strokeWidth={1.5} />
        </G>
      ),
      at: [0.3, 0.38, 0.9, 0.96],
      moves: { opacity: [0, 1, 1, 0] },
    },
    {
      draw: (colors) => <Rect {...answer} rx={6.5} fill={colors.contentBrand} />,
      at: [0.6, 0.66, 0.9, 0.96],
      moves: { opacity: [0, 1, 1, 0] },
    },
  ],
};

export const BluetoothPairingAnimation = () => <LottieAnimation source={pairing} />;
