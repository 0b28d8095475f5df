import { useCallback, useRef, useState } from 'react';
import { getAppsEmbeddingCatalogEntry } from './catalogue';
import type { AppsEmbeddingEvent } from './events';
import type { AppsEmbeddingTarget } from './target';

/** Inside of the app, or in the phone's own browser over it. */
export type EmbedMode = 'webView' | 'webBrowser';

export type AppsEmbeddingLogEntry = { id: number; time: string; event: AppsEmbeddingEvent };

const MOST_ENTRIES = 200;

export function useAppsEmbeddingShowcase() {
  const [embedMode, setEmbedMode] = useState<EmbedMode>('webView');
  const [target, setTarget] = useState<AppsEmbeddingTarget>();
  const [logEntries, setLogEntries] = useState<AppsEmbeddingLogEntry[]>([]);
  const nextId = useRef(0);

  const addEvent = useCallback((event: AppsEmbeddingEvent) => {
    const entry = { id: nextId.current++, time: new Date().toLocaleTimeString(), event };
    setLogEntries((entries) => [...entries, entry].slice(-MOST_ENTRIES));
  }, []);
  const open = (next: AppsEmbeddingTarget) => {
    setLogEntries([]);
    setTarget(next);
  };
  return {
    embedMode,
    setEmbedMode,
    target,
    logEntries,
    selectedEntry:
      target?.kind === 'catalog-entry' ? getAppsEmbeddingCatalogEntry(target.entryId) : undefined,
    addEvent,
    clearEvents: () => setLogEntries([]),
    openCatalogEntry: (entryId: string) => open({ kind: 'catalog-entry', entryId }),
    openCustomUrl: (url: string) => open({ kind: 'custom-url', url }),
    close: () => setTarget(undefined),
  };
}
