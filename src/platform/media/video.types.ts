import type { ReactElement } from 'react';

export interface VideoOptions {
  muted: boolean;
  /** Called when it has played to its end. */
  onEnd: () => void;
}

/** A video that plays at once, drawn without controls of its own. */
export interface Video {
  status: 'loading' | 'ready' | 'error';
  playing: boolean;
  play(): void;
  pause(): void;
  /** Plays it from the start. */
  replay(): void;
  /** Fetches it again after a failure, and plays. */
  reload(): void;
  view: ReactElement;
}
