import { AnimatedView, HStack, Loader, Text } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { Link } from '@velto-native/link';
import type { ColorToken } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { FadeIn, FadeOut } from 'react-native-reanimated';

const looks = {
  info: { color: 'contentSecondary', icon: 'info' },
  warning: { color: 'contentWarning', icon: 'warning' },
} as const satisfies Record<string, { color: ColorToken; icon: IconName }>;

type AddressInfoMessageProps = {
  txId: TranslationKey;
  /** Where the message's own link leads; without it that is plain text. */
  link?: string;
  type?: keyof typeof looks;
};

export function AddressInfoMessage({ txId, link, type = 'info' }: AddressInfoMessageProps) {
  const { color, icon } = looks[type];
  const writeLink = (label: ReactNode) =>
    link ? (
      <Link
        key="link"
        isUnderlined
        href={link}
        textVariant="body-xs"
        textColor={color}
        label={label}
      />
    ) : (
      label
    );
  return (
    <AnimatedView entering={FadeIn} exiting={FadeOut}>
      <HStack alignItems="center" spacing="sp8">
        <Icon name={icon} size="medium" color={color} />
        <Text variant="body-xs" color={color} style={{ flexShrink: 1 }}>
          <Translation id={txId} values={{ link: writeLink }} />
        </Text>
      </HStack>
    </AnimatedView>
  );
}

type EnsResolutionMessageProps = {
  isResolving: boolean;
  resolvedAddress?: string | null;
  reverseResolvedName?: string;
};

const ens = 'moduleSend.outputs.recipients.ens';

export function EnsResolutionMessage({
  isResolving,
  resolvedAddress,
  reverseResolvedName,
}: EnsResolutionMessageProps) {
  const getMessage = () => {
    if (isResolving) return <Translation id={`${ens}.resolving`} />;
    if (resolvedAddress)
      return <Translation id={`${ens}.walletAddress`} values={{ address: resolvedAddress }} />;
    if (reverseResolvedName)
      return <Translation id={`${ens}.primaryName`} values={{ name: reverseResolvedName }} />;
    return undefined;
  };
  const message = getMessage();
  return message ? (
    <AnimatedView entering={FadeIn} exiting={FadeOut}>
      <HStack alignItems="center" spacing="sp8">
        {isResolving && <Loader size="small" />}
        <Text variant="body-xs" color="contentSecondary" style={{ flexShrink: 1 }}>
          {message}
        </Text>
      </HStack>
    </AnimatedView>
  ) : null;
}
