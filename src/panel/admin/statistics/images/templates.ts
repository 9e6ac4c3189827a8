import type { ComponentType } from 'react';
import { Sayilarla } from './figures/image';
import { Davet } from './invitation/image';
import { KilometreTasi } from './milestone/image';
import type { StoryProps } from './story-props';

interface StorySablonu {
  /** Stored as the admin's last choice. */
  id: string;
  ad: string;
  Bilesen: ComponentType<StoryProps>;
}

export const STORY_SABLONLARI = [
  { id: 'kilometre-tasi', ad: 'Kilometre Taşı', Bilesen: KilometreTasi },
  { id: 'sayilarla', ad: 'Sayılarla', Bilesen: Sayilarla },
  { id: 'davet', ad: 'Sen de Katıl', Bilesen: Davet },
] as const satisfies StorySablonu[];

export const storySablonuBul = (id: string): StorySablonu | undefined =>
  STORY_SABLONLARI.find((sablon) => sablon.id === id);
