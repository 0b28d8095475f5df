import { Icon, type IconName } from '@velto-native/icons';
import type { ColorToken, TypographyVariant } from '@velto-native/theme';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import { HStack, type StackProps, VStack } from './Box';
import type { Spacing } from './boxStyle';
import type { UiIntent } from './buttonColors';
import { intentToColorMap } from './intents';
import { IconSquare } from './marks';
import { Text } from './Text';

type BulletSettings = { textVariant?: TypographyVariant; textColor?: ColorToken };

export const BulletListContext = createContext<BulletSettings>({});

type BulletListProps = BulletSettings & { spacing?: Spacing; children?: ReactNode };

export function BulletList({ spacing = 0, children, textVariant, textColor }: BulletListProps) {
  const settings = useMemo(() => ({ textVariant, textColor }), [textVariant, textColor]);
  return (
    <BulletListContext.Provider value={settings}>
      <VStack spacing={spacing}>{children}</VStack>
    </BulletListContext.Provider>
  );
}

export function BulletListItem({ children }: { children?: ReactNode }) {
  const { textVariant, textColor } = useContext(BulletListContext);
  return (
    <HStack>
      <Text variant={textVariant} color={textColor} style={{ flexShrink: 0 }}>
        {' • '}
      </Text>
      <Text variant={textVariant} color={textColor} style={{ flexShrink: 1 }}>
        {children}
      </Text>
    </HStack>
  );
}

type IconListSettings = {
  iconIntent?: UiIntent;
  verticalAlign?: ViewStyle['alignItems'];
  textVariant?: TypographyVariant;
};

export const IconListContext = createContext<IconListSettings>({});

type IconListProps = IconListSettings & { children?: ReactNode };

export function IconList({ children, iconIntent, verticalAlign, textVariant }: IconListProps) {
  const settings = useMemo(
    () => ({ iconIntent, verticalAlign, textVariant }),
    [iconIntent, verticalAlign, textVariant],
  );
  return (
    <IconListContext.Provider value={settings}>
      <VStack spacing="sp16">{children}</VStack>
    </IconListContext.Provider>
  );
}

type IconListTextItemProps = { icon: IconName | number; intent?: UiIntent; children?: ReactNode };

const IconListRow = ({ icon, intent, children }: IconListTextItemProps) => {
  const { iconIntent = 'brand', verticalAlign = 'center' } = useContext(IconListContext);
  const shown = intent ?? iconIntent;
  const isNumber = typeof icon === 'number';
  return (
    <HStack spacing="sp12" alignItems={verticalAlign}>
      {isNumber ? (
        <IconSquare icon={icon} intent={shown} />
      ) : (
        <Icon name={icon} color={intentToColorMap[shown].textColor} />
      )}
      <VStack flex={1} spacing="sp2">
        {children}
      </VStack>
    </HStack>
  );
};

export function IconListTextItem({ children, ...props }: IconListTextItemProps) {
  const { textVariant } = useContext(IconListContext);
  return (
    <IconListRow {...props}>
      <Text variant={textVariant}>{children}</Text>
    </IconListRow>
  );
}

type IconListTitledItemProps = IconListTextItemProps & { title: ReactNode };

export function IconListTitledItem({ title, children, ...props }: IconListTitledItemProps) {
  const { textVariant = 'body-sm' } = useContext(IconListContext);
  return (
    <IconListRow {...props}>
      <Text variant="body-md-strong">{title}</Text>
      {children !== undefined && (
        <Text variant={textVariant} color="contentSecondary">
          {children}
        </Text>
      )}
    </IconListRow>
  );
}

export const Table = (props: StackProps) => <VStack {...props} />;

export const Tr = ({ children }: { children?: ReactNode }) => (
  <HStack justifyContent="space-between" marginVertical="sp8">
    {children}
  </HStack>
);

export const Th = ({ children }: { children?: ReactNode }) => (
  <VStack flex={1}>
    <Text variant="body-sm" color="contentSecondary">
      {children}
    </Text>
  </VStack>
);

export const Td = ({ children }: { children?: ReactNode }) => <VStack flex={1}>{children}</VStack>;
