import { useSelector, useServices } from '@velto-common/redux-utils';
import {
  createChangeVeltoSyncServerSchema,
  selectIsVeltoSyncEnabled,
  selectIsVeltoSyncRelayConnected,
  selectVeltoSyncCustomRelayUrl,
  selectVeltoSyncRelayConnectionStatuses,
  VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP,
  type VeltoSyncServerType,
} from '@velto-common/velto-sync';
import { useToast } from '@velto-native/alerts';
import { Badge, Button, Card, HStack, Select, Text, VStack } from '@velto-native/atoms';
import { Form, TextInputField, useForm, useWatch } from '@velto-native/forms';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { injectChangeRelayUrl } from '../injectors';

const schema = createChangeVeltoSyncServerSchema({
  requiredTranslation: 'forms.errors.mixed.required',
  invalidUrlTranslation: 'veltoSync.relay.noAddress',
});
type RelayChoice = { server: VeltoSyncServerType; customRelayUrl: string | null };
const { default: maker, custom } = VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP;

/** Nothing while no wallet speaks with a relay: those without labels have no need to. */
function RelayState() {
  const isEnabled = useSelector(selectIsVeltoSyncEnabled);
  const isConnected = useSelector(selectIsVeltoSyncRelayConnected);
  const hasFailed = useSelector((state) =>
    selectVeltoSyncRelayConnectionStatuses(state).some(({ timestamp }) => timestamp !== undefined),
  );
  if (!isEnabled || (!isConnected && !hasFailed)) return null;
  return (
    <Badge
      size="small"
      intent={isConnected ? 'brand' : 'warning'}
      label={<Translation id={`veltoSync.relay.${isConnected ? 'connected' : 'noConnection'}`} />}
    />
  );
}

const Header = () => (
  <HStack alignItems="center" justifyContent="space-between" flexWrap="wrap" spacing="sp8">
    <HStack alignItems="center" spacing="sp8" flexShrink={1}>
      <Icon name="database" size="mediumLarge" />
      <Text variant="body-md-strong" style={{ flexShrink: 1 }}>
        <Translation id="veltoSync.relay.title" />
      </Text>
    </HStack>
    <RelayState />
  </HStack>
);

/** Which server carries the labels from phone to phone: the maker's, or one of the user's own. */
export function VeltoSyncRelayUrlCard() {
  const { changeRelayUrl } = useServices(injectChangeRelayUrl);
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const customRelayUrl = useSelector(selectVeltoSyncCustomRelayUrl);
  const form = useForm<RelayChoice>({
    defaultValues: { server: customRelayUrl ? custom.value : maker.value, customRelayUrl },
    validation: schema,
  });
  const server = useWatch({ control: form.control, name: 'server' });
  const url = useWatch({ control: form.control, name: 'customRelayUrl' });
  const use = async (relayUrl: string | null) => {
    await changeRelayUrl({ relayUrl });
    showToast({
      intent: 'neutral',
      icon: 'check',
      message: translate(`veltoSync.relay.${relayUrl ? 'ownInUse' : 'defaultInUse'}`),
    });
  };
  const choose = (wanted: VeltoSyncServerType) => {
    form.setValue('server', wanted);
    if (wanted === 'default' && customRelayUrl) use(null);
  };
  return (
    <Card>
      <VStack spacing="sp16">
        <Header />
        <Select
          labelType="noLabel"
          title={translate('veltoSync.relay.title')}
          value={server}
          items={[
            { value: maker.value, label: translate('veltoSync.relay.default') },
            { value: custom.value, label: translate('veltoSync.relay.custom') },
          ]}
          onSelectItem={choose}
          testID="@settings/velto-sync/server"
        />
        {server === 'default' ? (
          <Text variant="body-sm" color="contentSecondary">
            <Translation id="veltoSync.relay.defaultExplanation" />
          </Text>
        ) : (
          <Form form={form}>
            <VStack spacing="sp16">
              <TextInputField
                name="customRelayUrl"
                label={translate('veltoSync.relay.address')}
                placeholder="https://relay.example"
                inputMode="url"
                autoCapitalize="none"
                autoCorrect={false}
                testID="@settings/velto-sync/url"
              />
              {(!customRelayUrl || url !== customRelayUrl) && (
                <Button
                  isFullWidth
                  isDisabled={form.formState.isSubmitting}
                  onPress={form.handleSubmit((values) =>
                    use(values.customRelayUrl?.trim() ?? null),
                  )}
                  testID="@settings/velto-sync/save"
                >
                  <Translation id="veltoSync.relay.save" />
                </Button>
              )}
            </VStack>
          </Form>
        )}
      </VStack>
    </Card>
  );
}
