// The choice between the maker's relay and one of the user's own.
import { safeParseUrl } from '@korvel/utils';
import { object, string } from 'yup';

export const VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP = {
  default: { value: 'default' },
  custom: { value: 'custom' },
} as const;

export type VeltoSyncServerType = keyof typeof VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP;

const PROTOCOLS = ['https:', 'http:', 'wss:', 'ws:'];

// The library's own rule refuses servers in the user's network, like "localhost".
const isRelayUrl = (text: string | null | undefined) => {
  const url = safeParseUrl(text?.trim() ?? '');
  return !!url?.hostname && PROTOCOLS.includes(url.protocol);
};

type Texts = { requiredTranslation: string; invalidUrlTranslation: string };

export const createChangeVeltoSyncServerSchema = ({
  requiredTranslation,
  invalidUrlTranslation,
}: Texts) =>
  object({
    server: string()
      .oneOf(Object.keys(VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP) as VeltoSyncServerType[])
      .required(),
    customRelayUrl: string()
      .nullable()
      .default(null)
      .when('server', {
        is: VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP.custom.value,
        // biome-ignore lint/suspicious/noThenProperty: the library's name for it
        then: (url) =>
          url
            .required(requiredTranslation)
            .test('url', invalidUrlTranslation, (text) => isRelayUrl(text)),
      }),
  });
