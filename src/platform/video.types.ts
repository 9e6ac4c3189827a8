import type { ReactElement } from 'react';

export interface VideoSecenekleri {
  sessiz: boolean;
  /** Called when it has played to its end. */
  bitince: () => void;
}

/** A video that plays at once, drawn without controls of its own. */
export interface Video {
  durum: 'yukleniyor' | 'hazir' | 'hata';
  oynuyor: boolean;
  oynat(): void;
  duraklat(): void;
  /** Plays it from the start. */
  bastan(): void;
  /** Fetches it again after a failure, and plays. */
  yenidenYukle(): void;
  goruntu: ReactElement;
}
