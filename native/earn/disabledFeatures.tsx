// What the maker has switched off from afar, and what stands in its place.
import { useMessageSystemWrappedNative as useWrappedNativeMessage } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { BannerInline } from '@velto-native/atoms';
import { toIntent } from '@velto-native/banners';
import { selectLocale, Translation, type TranslationKey } from '@velto-native/intl';

export const useMessageSystemWrappedNative = (type: 'wrap' | 'unwrap') =>
  useWrappedNativeMessage({ type, locale: useSelector(selectLocale) });

const DISABLED = {
  deposit: 'earn.messageSystem.depositDisabled',
  withdraw: 'earn.messageSystem.withdrawDisabled',
  redeem: 'earn.messageSystem.withdrawDisabled',
  claim: 'earn.messageSystem.claimDisabled',
  wrap: 'earn.messageSystem.wrapDisabled',
  unwrap: 'earn.messageSystem.unwrapDisabled',
} as const satisfies Record<string, TranslationKey>;

type YieldDisabledAlertProps = {
  type: keyof typeof DISABLED;
  /** The maker's own words. */
  content?: string;
  variant?: string;
};

export const YieldDisabledAlert = ({ type, content, variant }: YieldDisabledAlertProps) => (
  <BannerInline intent={toIntent(variant)} title={content || <Translation id={DISABLED[type]} />} />
);
