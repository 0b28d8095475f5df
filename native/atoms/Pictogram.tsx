import { Icon, type IconName } from '@velto-native/icons';
import { type ColorToken, prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

export type PictogramVariant = 'success' | 'info' | 'warning' | 'critical';

type Look = { fill: ColorToken; core: ColorToken; content: ColorToken; icon: IconName };

const looks: Record<PictogramVariant, Look> = {
  success: {
    fill: 'elementFillBrandSofter',
    core: 'elementFillBrandSoft',
    content: 'contentBrand',
    icon: 'check',
  },
  info: {
    fill: 'elementFillInfoSofter',
    core: 'elementBorderInfoSofter',
    content: 'contentInfo',
    icon: 'info',
  },
  warning: {
    fill: 'elementFillWarningSofter',
    core: 'elementBorderWarningSofter',
    content: 'contentWarning',
    icon: 'warning',
  },
  critical: {
    fill: 'elementFillCriticalSofter',
    core: 'elementFillCriticalSoft',
    content: 'contentCritical',
    icon: 'warningCircle',
  },
};

const sizes = { small: 48, medium: 64, large: 88 } as const;

const discStyle = prepareNativeStyle<{ size: number; color: ColorToken }>(
  ({ colors, borders }, { size, color }) => ({
    alignItems: 'center',
    justifyContent: 'center',
    width: size,
    height: size,
    borderRadius: borders.radii.round,
    backgroundColor: colors[color],
  }),
);

export type PictogramProps = {
  variant: PictogramVariant;
  icon?: IconName;
  size?: keyof typeof sizes | number;
};

/** The mark at the head of empty states, results and alerts. */
export function Pictogram({ variant, icon, size = 'large' }: PictogramProps) {
  const { applyStyle } = useNativeStyles();
  const look = looks[variant];
  const points = typeof size === 'number' ? size : sizes[size];
  return (
    <View style={applyStyle(discStyle, { size: points, color: look.fill })}>
      <View style={applyStyle(discStyle, { size: points * 0.7, color: look.core })}>
        <Icon name={icon ?? look.icon} size={points * 0.36} color={look.content} />
      </View>
    </View>
  );
}
