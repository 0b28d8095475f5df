import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { selectNetworkExplorers, setNetworkExplorerThunk } from '@velto-common/transactions';
import { useToast } from '@velto-native/alerts';
import { Button, Text, TextButton, VStack } from '@velto-native/atoms';
import { Form, TextInputField, useForm, useFormState, yup } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import type { NetworkExplorer, NetworkSymbol } from '@velto-networks/core';
import { SettingsFormCard } from '../SettingsFormCard';
import { isPageAddress } from './serverAddress';

/** The same pages, at another address: most explorers name their folders alike. */
export function moveExplorer(explorer: NetworkExplorer, base: string): NetworkExplorer {
  const target = base.trim().replace(/\/+$/, '');
  return Object.fromEntries(
    Object.entries(explorer).map(([kind, url]) => [
      kind,
      url.startsWith(explorer.base) ? target + url.slice(explorer.base.length) : url,
    ]),
  ) as NetworkExplorer;
}

/** Where links to payments and addresses lead. */
export function ExplorerCard({ symbol }: { symbol: NetworkSymbol }) {
  const dispatch = useDispatch();
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const { default: standard, custom } = useSelector((state) =>
    selectNetworkExplorers(state, symbol),
  );
  const { base } = custom ?? standard;
  const form = useForm({
    defaultValues: { base },
    validation: yup.object({
      base: yup
        .string()
        .trim()
        .required()
        .test('address', 'moduleSettings.networks.explorer.noAddress', (url) =>
          isPageAddress(url ?? ''),
        ),
    }),
  });
  const { isDirty } = useFormState({ control: form.control });
  const use = (wanted: string) => {
    dispatch(setNetworkExplorerThunk({ symbol, explorer: moveExplorer(standard, wanted) }));
    form.reset({ base: wanted });
    showToast({
      intent: 'brand',
      icon: 'check',
      message: translate('moduleSettings.networks.explorer.saved'),
    });
  };
  return (
    <SettingsFormCard
      icon="magnifyingGlass"
      title={<Translation id="moduleSettings.networks.explorer.title" />}
    >
      <Text variant="body-sm" color="contentSecondary">
        <Translation id="moduleSettings.networks.explorer.explanation" />
      </Text>
      <Form form={form}>
        <VStack spacing="sp16">
          <TextInputField
            name="base"
            label={translate('moduleSettings.networks.explorer.address')}
            inputMode="url"
            autoCapitalize="none"
            autoCorrect={false}
            testID="@settings/explorer/url"
          />
          {isDirty && (
            <Button
              isFullWidth
              onPress={form.handleSubmit((values) => use(values.base))}
              testID="@settings/explorer/save"
            >
              <Translation id="moduleSettings.networks.explorer.save" />
            </Button>
          )}
          {custom && !isDirty && (
            <TextButton onPress={() => use(standard.base)}>
              <Translation id="moduleSettings.networks.explorer.reset" />
            </TextButton>
          )}
        </VStack>
      </Form>
    </SettingsFormCard>
  );
}
