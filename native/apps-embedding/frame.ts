import type { OnEmbeddingEvent } from './events';
import type { ResolvedEmbeddedAppTarget } from './target';

export type EmbeddedAppWebViewFrameProps = ResolvedEmbeddedAppTarget & {
  onEvent: OnEmbeddingEvent;
};

export const FRAME_HEIGHT = 420;
