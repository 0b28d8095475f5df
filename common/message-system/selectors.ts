import { selectAnalyticsInstanceId } from '@velto-common/analytics';
import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import {
  getActiveExperimentGroup,
  getExperimentGroupByInclusion,
  isInclusion,
} from './experiments';
import { isYieldFeatureApplicableForVault } from './features';
import { resolveMessageContent } from './messages';
import type { MessageSystemFeature, MessageSystemMessage } from './types';

/** All that these selectors read, so that a record with this slice alone will do. */
type MessageSystemRootState = Pick<RootState, 'messageSystem'>;

const createSelector = createWeakMapSelector.withTypes<MessageSystemRootState>();

const isDismissed = (message: MessageSystemMessage, dismissed: readonly string[]) =>
  message.dismissible === true && dismissed.includes(message.id);

export const selectActiveBannerMessages = createSelector(
  [
    ({ messageSystem }) => messageSystem.validMessages.banner,
    ({ messageSystem }) => messageSystem.dismissedMessages,
  ],
  (messages, dismissed) =>
    returnStableArrayIfEmpty(messages.filter((message) => !isDismissed(message, dismissed))),
);

/** A kill switch is never dismissed. */
export const selectActiveKillswitchMessage = ({ messageSystem }: MessageSystemRootState) =>
  messageSystem.validMessages.killswitch[0];

const selectContextMessage = ({ messageSystem }: MessageSystemRootState, context: string) =>
  messageSystem.validMessages.context.find(
    (message) =>
      [message.context?.domain ?? []].flat().includes(context) &&
      !isDismissed(message, messageSystem.dismissedMessages),
  );

export const selectContextMessageContent = createSelector(
  [selectContextMessage, (_state, _context: string, locale: string) => locale],
  (message, locale) => {
    if (!message) return undefined;
    const { cta } = message;
    return {
      content: resolveMessageContent(message.content, locale) ?? '',
      cta: cta && { link: cta.link, label: resolveMessageContent(cta.label, locale) },
      variant: message.variant,
    };
  },
);

const findFeature = (
  { messageSystem }: MessageSystemRootState,
  id: string,
  isMeant: (feature: MessageSystemFeature) => boolean = () => true,
) => {
  for (const message of messageSystem.validMessages.feature) {
    const feature = message.feature?.find((one) => one.domain === id && isMeant(one));
    if (feature) return { message, feature };
  }
  return undefined;
};

export const selectFeatureConfig = (
  state: MessageSystemRootState,
  id: string,
): MessageSystemFeature | undefined => findFeature(state, id)?.feature;

export const selectIsFeatureEnabled = (
  state: MessageSystemRootState,
  id: string,
  defaultValue: boolean,
): boolean => selectFeatureConfig(state, id)?.flag ?? defaultValue;

export const selectIsFeatureDisabled = (state: MessageSystemRootState, id: string): boolean =>
  selectFeatureConfig(state, id)?.flag === false;

/** The message that explains the switch, when it has a text. */
export function selectFeatureMessage(state: MessageSystemRootState, id: string) {
  const message = findFeature(state, id)?.message;
  return message?.content ? message : undefined;
}

export const selectFeatureMessageContent = (
  state: MessageSystemRootState,
  id: string,
  locale: string,
) => resolveMessageContent(selectFeatureMessage(state, id)?.content, locale);

/** Each vault may have been switched off by a message of its own. */
const findVaultFeature = (
  state: MessageSystemRootState,
  id: string,
  vaultContractAddress: string | undefined,
) =>
  findFeature(state, id, (feature) =>
    isYieldFeatureApplicableForVault({ feature, vaultContractAddress }),
  );

export const selectIsYieldFeatureDisabled = (
  state: MessageSystemRootState,
  id: string,
  vaultContractAddress?: string,
): boolean => findVaultFeature(state, id, vaultContractAddress)?.feature.flag === false;

export function selectYieldFeatureMessage(
  state: MessageSystemRootState,
  id: string,
  vaultContractAddress?: string,
) {
  const message = findVaultFeature(state, id, vaultContractAddress)?.message;
  return message?.content ? message : undefined;
}

export const selectYieldFeatureMessageContent = (
  state: MessageSystemRootState,
  id: string,
  vaultContractAddress: string | undefined,
  locale: string,
) =>
  resolveMessageContent(
    selectYieldFeatureMessage(state, id, vaultContractAddress)?.content,
    locale,
  );

/** Only an experiment whose conditions hold. */
export const selectExperimentById =
  (id: string) =>
  ({ messageSystem }: MessageSystemRootState) =>
    messageSystem.validExperiments.includes(id)
      ? messageSystem.config?.experiments.find(({ experiment }) => experiment.id === id)?.experiment
      : undefined;

export const selectExperimentInclusionOverrideById =
  (id: string) =>
  ({ messageSystem }: MessageSystemRootState): number | undefined =>
    messageSystem.inclusionOverrides[id];

export function selectActiveExperimentGroup(state: RootState, id: string) {
  const experiment = selectExperimentById(id)(state);
  const override = selectExperimentInclusionOverrideById(id)(state);
  // One outside the places would make every screen that asks fail.
  if (experiment && override !== undefined && isInclusion(override))
    return getExperimentGroupByInclusion({ groups: experiment.groups, inclusion: override });
  return getActiveExperimentGroup({ experiment, instanceId: selectAnalyticsInstanceId(state) });
}

export const selectActiveExperimentsWithVariants = createWeakMapSelector.withTypes<RootState>()(
  [(state) => state.messageSystem, (state) => state.analytics],
  (messageSystem, analytics) =>
    messageSystem.validExperiments.flatMap((name) => {
      const group = selectActiveExperimentGroup({ messageSystem, analytics } as RootState, name);
      return group ? [{ name, variant: group.variant }] : [];
    }),
);
