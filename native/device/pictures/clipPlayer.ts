import { TypedEmitter } from '@korvel/utils';
import type { VectorAnimation } from '@velto-native/atoms';
import { useEffect, useMemo } from 'react';
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

/** Plays a clip once, from where it stands, and says when it has come to its end. */
export class ClipPlayer extends TypedEmitter<{ playToEnd: undefined }> {
  private position = 0;
  private startedAt?: number;
  private ending?: ReturnType<typeof setTimeout>;

  constructor(
    readonly source: VectorAnimation,
    readonly progress: SharedValue<number>,
  ) {
    super();
  }

  get isPlaying() {
    return this.startedAt !== undefined;
  }

  play() {
    if (this.isPlaying) return;
    if (this.position >= this.source.duration) {
      this.position = 0;
      this.progress.value = 0;
    }
    this.startedAt = Date.now();
    const rest = this.source.duration - this.position;
    this.progress.value = withTiming(1, { duration: rest, easing: Easing.linear });
    this.ending = setTimeout(() => {
      this.stopAt(this.source.duration);
      this.emit('playToEnd');
    }, rest);
  }

  /** Goes on from the new moment, also when the clip had ended. */
  seekBy(seconds: number) {
    const now = this.position + (this.startedAt === undefined ? 0 : Date.now() - this.startedAt);
    this.stopAt(Math.min(Math.max(now + seconds * 1000, 0), this.source.duration));
    this.progress.value = this.position / this.source.duration;
    this.play();
  }

  release() {
    clearTimeout(this.ending);
    this.startedAt = undefined;
  }

  private stopAt(position: number) {
    this.release();
    this.position = position;
  }
}

export function useMutedVideoPlayer(source: VectorAnimation): ClipPlayer {
  const progress = useSharedValue(0);
  const player = useMemo(() => {
    progress.value = 0;
    return new ClipPlayer(source, progress);
  }, [source, progress]);
  useEffect(() => () => player.release(), [player]);
  return player;
}
