import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupCallSource,
} from '@velto-common/connect-popup';
import { Card, ForeignText, HStack, ListRow, Text, VStack } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge, useNativeStyles } from '@velto-native/theme';
import { ConnectAppIcon } from './ConnectAppIcon';

const texts = 'moduleConnectPopup.asker';

const trusts = {
  link: { icon: 'arrowSquareOut', color: 'contentSecondary', text: `${texts}.getsAnswer` },
  verified: { icon: 'shieldCheck', color: 'contentBrand', text: `${texts}.confirmed` },
  unknown: { icon: 'shieldWarning', color: 'contentWarning', text: `${texts}.unconfirmed` },
  false: { icon: 'warningOctagon', color: 'contentCritical', text: `${texts}.false` },
  theft: { icon: 'warningOctagon', color: 'contentCritical', text: `${texts}.theft` },
} as const;
type Trust = keyof typeof trusts;

/** Sites are known by their names; whatever isn't encrypted, or is an app, says so by its beginning. */
export const writeOrigin = (origin: string): string =>
  origin
    .replace(/^https:\/\//, '')
    // Phones leave the letters of other alphabets as they are, and some look like ours.
    .replace(/[^\x21-\x7e]/gu, (sign) => `%${sign.codePointAt(0)?.toString(16)}`);

/** The address of a site or app, whole, and broken only behind a dot. */
export const Origin = ({ origin }: { origin: string }) => (
  <Text variant="body-md-strong" accessibilityLabel={writeOrigin(origin)}>
    {writeOrigin(origin).replaceAll('.', '.\u200b')}
  </Text>
);

const getTrust = ({ type, verification }: ConnectPopupCallSource): Trust => {
  if (type !== CALL_SOURCE_WALLETCONNECT) return 'link';
  if (verification === 'INVALID') return 'false';
  return verification === 'VALID' ? 'verified' : 'unknown';
};

type AskerProps = {
  source: ConnectPopupCallSource;
  /** The site is known for theft. */
  isThief?: boolean;
};

/** The app or site that asks: first the address that Velto itself knows; set apart, its own words. */
export function Asker({ source, isThief = false }: AskerProps) {
  const { colors } = useNativeStyles().utils;
  const isTextLarge = useIsTextLarge();
  const { origin, type, manifest } = source;
  const { icon, color, text } = trusts[isThief ? 'theft' : getTrust(source)];
  return (
    <Card noPadding testID="@connect-popup/asker">
      <ListRow
        padding="sp16"
        icon={
          !isTextLarge && (
            <ConnectAppIcon
              src={manifest.appIcon}
              type={type === CALL_SOURCE_WALLETCONNECT ? 'walletConnect' : undefined}
            />
          )
        }
      >
        <Origin origin={origin} />
        <HStack spacing="sp4" alignItems="center">
          <Icon name={icon} size="medium" color={color} />
          <Text variant="body-sm" color={color} style={{ flexShrink: 1 }}>
            <Translation id={text} />
          </Text>
        </HStack>
      </ListRow>
      {manifest.appName !== '' && (
        <VStack
          paddingHorizontal="sp16"
          paddingVertical="sp10"
          style={{
            borderTopWidth: 1,
            borderColor: colors.borderNeutral,
            borderBottomLeftRadius: 15,
            borderBottomRightRadius: 15,
            backgroundColor: colors.surfaceFillSunken,
          }}
        >
          <ForeignText before={<Translation id={`${texts}.callsItself`} />}>
            {manifest.appName}
          </ForeignText>
        </VStack>
      )}
    </Card>
  );
}
