import {
  buildExperimentGroupRanges,
  clearExperimentInclusionOverride,
  ExperimentId,
  getDefaultExperiment,
  messageSystemActions,
  selectExperimentInclusionOverrideById,
  selectMessageSystemConfig,
  setExperimentInclusionOverride,
  useExperiment,
} from '@velto-common/message-system';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Select, Text, VStack } from '@velto-native/atoms';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import { useState } from 'react';
import { DevCard } from '../devUtils/DevCard';
import { JsonEditor } from './JsonEditor';

type Entry = ReturnType<typeof getDefaultExperiment>;

/** Any phone, and nothing but phones. */
const createPhoneExperiment = (): Entry => ({
  ...getDefaultExperiment(),
  conditions: [{ environment: { desktop: '!', web: '!', mobile: '*' } }],
});

function ExperimentEditor({ id }: { id: string }) {
  const dispatch = useDispatch();
  const stored = useSelector((state) =>
    selectMessageSystemConfig(state)?.experiments.find(({ experiment }) => experiment.id === id),
  );
  const { conditions, experiment } = stored ?? createPhoneExperiment();
  const save = (entry: unknown) => {
    dispatch(messageSystemActions.removeExperiment({ id }));
    dispatch(messageSystemActions.addExperiment(entry as Entry));
  };
  return (
    <JsonEditor
      name="experimentJson"
      label="Experiment"
      value={JSON.stringify({ conditions, experiment: { ...experiment, id } }, null, 2)}
      onSave={save}
    />
  );
}

const DERIVED = 'derived';

/** Pins this phone to a group, whatever its own place would be. */
function VariantSelect({ id }: { id: string }) {
  const dispatch = useDispatch();
  const { experiment, activeExperimentVariant } = useExperiment(id);
  const override = useSelector(selectExperimentInclusionOverrideById(id));
  if (!experiment) return <Text color="contentSecondary">Not active on this phone</Text>;
  const groups = buildExperimentGroupRanges(experiment.groups);
  return (
    <Select
      title="Variant"
      value={override === undefined ? DERIVED : activeExperimentVariant?.variant}
      items={[
        { value: DERIVED, label: `As drawn (${activeExperimentVariant?.variant ?? 'none'})` },
        ...groups.map(({ group }) => ({ value: group.variant, label: group.variant })),
      ]}
      onSelectItem={(variant) => {
        const chosen = groups.find(({ group }) => group.variant === variant);
        dispatch(
          chosen
            ? setExperimentInclusionOverride({ experimentId: id, inclusion: chosen.range.start })
            : clearExperimentInclusionOverride(id),
        );
      }}
      testID="@dev-utils/experiment-variant"
    />
  );
}

export function MessageSystemExperimentsScreen() {
  const known = Object.values(ExperimentId) as string[];
  const published = useSelector(selectMessageSystemConfig)?.experiments ?? [];
  const ids = [...new Set([...known, ...published.map(({ experiment }) => experiment.id)])];
  const [id, setId] = useState(ids[0] ?? '');
  return (
    <Screen header={<DynamicScreenHeader title="Experiments" />}>
      <VStack spacing="sp16">
        <DevCard>
          <Select
            title="Experiment"
            items={ids.map((value) => ({ value, label: value }))}
            value={id}
            onSelectItem={setId}
            testID="@dev-utils/experiment"
          />
          <VariantSelect id={id} />
        </DevCard>
        <DevCard title="Edit">
          <ExperimentEditor id={id} />
        </DevCard>
      </VStack>
    </Screen>
  );
}
