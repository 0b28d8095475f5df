import type { BackendType } from '@korvel/blockchain-link-types';
import { selectActiveBackendType, selectIsBackendConnected } from '@velto-common/backends';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { useToast } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Badge, BannerInline, Button, Select, Text, VStack } from '@velto-native/atoms';
import { Form, TextInputField, useForm, yup } from '@velto-native/forms';
import { useIsThere } from '@velto-native/hooks';
import { Translation, useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useState } from 'react';
import { SettingsFormCard } from '../SettingsFormCard';
import { EXAMPLE_ADDRESS, exampleAddresses, isServerAddress } from './serverAddress';
import { leaveOwnBackendThunk, takeOwnBackendThunk } from './takeOwnBackend';

type Choice = BackendType | 'default';

const kindNames: Partial<Record<BackendType, string>> = {
  kestrix: 'Kestrix',
  electrum: 'Electrum',
  'evm-rpc': 'JSON-RPC',
  blockfrost: 'Blockfrost',
  ripple: 'rippled',
  solana: 'JSON-RPC',
  stellar: 'Horizon',
};

type OwnServerFormProps = { symbol: NetworkSymbol; type: BackendType };

function OwnServerForm({ symbol, type }: OwnServerFormProps) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const stored = useSelector((state) => {
    const { selected, urls } = state.wallet.blockchain[symbol].backends;
    return selected === type ? (urls?.[0] ?? '') : '';
  });
  const isThere = useIsThere();
  const { showToast } = useToast();
  const [hasFailed, setHasFailed] = useState(false);
  const form = useForm({
    defaultValues: { url: stored },
    validation: yup.object({
      url: yup
        .string()
        .trim()
        .required()
        .test('address', 'moduleSettings.networks.backends.noAddress', (url) =>
          isServerAddress(type, url ?? ''),
        ),
    }),
  });
  const save = form.handleSubmit(async ({ url }) => {
    setHasFailed(false);
    const taken = await dispatch(takeOwnBackendThunk({ symbol, type, url }));
    if (takeOwnBackendThunk.rejected.match(taken)) {
      setHasFailed(true);
      // Users who have left would believe that no other server learns their addresses.
      const values = { coin: getNetwork(symbol).name };
      const message = translate('moduleSettings.networks.backends.failedLater', values);
      if (!isThere.current) showToast({ intent: 'critical', icon: 'warning', message });
      return;
    }
    analytics.report({
      type: events.settingsChangeCoinBackendEvent.name,
      payload: { symbol, type },
    });
  });
  return (
    <Form form={form}>
      <VStack spacing="sp16">
        <TextInputField
          name="url"
          label={translate('moduleSettings.networks.backends.address')}
          placeholder={exampleAddresses[type] ?? EXAMPLE_ADDRESS}
          inputMode="url"
          autoCapitalize="none"
          autoCorrect={false}
          testID="@settings/backends/url"
        />
        {hasFailed && (
          <BannerInline
            intent="critical"
            title={<Translation id="moduleSettings.networks.backends.failed" />}
          />
        )}
        <Button
          isFullWidth
          isLoading={form.formState.isSubmitting}
          isDisabled={form.formState.isSubmitting}
          onPress={save}
          testID="@settings/backends/save"
        >
          <Translation id="moduleSettings.networks.backends.save" />
        </Button>
      </VStack>
    </Form>
  );
}

/** Which servers tell the app of a network: the maker's, or one of the user's own. */
export function BackendCard({ symbol }: { symbol: NetworkSymbol }) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const active: Choice =
    useSelector((state) => selectActiveBackendType(state, symbol)) ?? 'default';
  const isConnected = useSelector((state) => selectIsBackendConnected(state, symbol));
  const [choice, setChoice] = useState(active);
  const choose = async (type: Choice) => {
    setChoice(type);
    if (type !== 'default' || !(await dispatch(leaveOwnBackendThunk(symbol)).unwrap())) return;
    analytics.report({
      type: events.settingsChangeCoinBackendEvent.name,
      payload: { symbol, type },
    });
  };
  return (
    <SettingsFormCard
      icon="database"
      title={<Translation id="moduleSettings.networks.backends.server" />}
      badge={
        isConnected && (
          <Badge
            size="small"
            intent="brand"
            label={<Translation id="moduleSettings.networks.backends.connected" />}
          />
        )
      }
    >
      <Select
        labelType="noLabel"
        title={translate('moduleSettings.networks.backends.server')}
        value={choice}
        items={[
          { value: 'default', label: translate('moduleSettings.networks.backends.default') },
          ...getNetwork(symbol).backendOptions.map(({ type }) => ({
            value: type,
            label: translate('moduleSettings.networks.backends.own', {
              kind: kindNames[type] ?? type,
            }),
          })),
        ]}
        onSelectItem={choose}
        testID="@settings/backends/kind"
      />
      {choice === 'default' ? (
        <Text variant="body-sm" color="contentSecondary">
          <Translation id="moduleSettings.networks.backends.defaultExplanation" />
        </Text>
      ) : (
        <OwnServerForm key={choice} symbol={symbol} type={choice} />
      )}
    </SettingsFormCard>
  );
}
