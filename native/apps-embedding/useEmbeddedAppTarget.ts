import { useSelector } from '@velto-common/redux-utils';
import { selectSupportedLanguageLocale } from '@velto-native/intl';
import { useEffect, useMemo } from 'react';
import type { OnEmbeddingEvent } from './events';
import {
  type AppsEmbeddingTarget,
  describeRefusal,
  type ResolvedEmbeddedAppTarget,
  resolveEmbeddedAppTarget,
} from './target';

export type EmbeddedAppProps = { target: AppsEmbeddingTarget; onEvent: OnEmbeddingEvent };

/** What is opened for the target. Where that is nothing, the log says why. */
export function useEmbeddedAppTarget({
  target,
  onEvent,
}: EmbeddedAppProps): ResolvedEmbeddedAppTarget | undefined {
  const locale = useSelector(selectSupportedLanguageLocale);
  const resolved = useMemo(() => resolveEmbeddedAppTarget({ target, locale }), [target, locale]);
  const refusal = resolved ? undefined : describeRefusal(target);
  useEffect(() => {
    if (refusal) onEvent({ type: 'load-failed', detail: refusal });
  }, [refusal, onEvent]);
  return resolved;
}
