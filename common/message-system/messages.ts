import { isAnyConditionMet } from './conditions';
import type {
  CategorizedMessages,
  ConditionContext,
  ExperimentEntry,
  MessageCategory,
  MessageContent,
  MessageSystemConfig,
  MessageSystemMessage,
} from './types';

/** "de-AT" takes the text for "de-AT", else for "de", else the English one. */
export function resolveMessageContent(
  content: MessageContent | undefined,
  language: string,
): string | undefined {
  return content?.[language] ?? content?.[language.split('-')[0] ?? ''] ?? content?.en;
}

export const getValidMessages = (
  config: MessageSystemConfig | undefined,
  context: ConditionContext,
): MessageSystemMessage[] =>
  (config?.messages ?? [])
    .filter(({ conditions }) => isAnyConditionMet(conditions, context))
    .map(({ message }) => message)
    .sort((a, b) => (b.priority ?? 0) - (a.priority ?? 0));

export const getValidExperimentIds = (
  config: MessageSystemConfig | undefined,
  context: ConditionContext,
): string[] =>
  (config?.experiments ?? [])
    .filter(({ conditions }) => isAnyConditionMet(conditions, context))
    .map(({ experiment }) => experiment.id);

const CATEGORIES: MessageCategory[] = ['banner', 'context', 'feature', 'killswitch'];

export const categorizeMessages = (
  messages: readonly MessageSystemMessage[],
): CategorizedMessages =>
  Object.fromEntries(
    CATEGORIES.map((category) => [
      category,
      messages.filter((message) => [message.category].flat().includes(category)),
    ]),
  ) as CategorizedMessages;

export const CATEGORY_FILTER_OPTIONS = CATEGORIES.map((value) => ({ label: value, value }));

/** What the developer editor starts from. */
export const getDefaultExperiment = (): ExperimentEntry => ({
  conditions: [],
  experiment: {
    id: 'new-experiment',
    groups: [
      { variant: 'A', percentage: 50 },
      { variant: 'B', percentage: 50 },
    ],
  },
});
