// The grain of the report's paper. It comes from a fixed seed, so that the same figures always give the same image.
import { STORY_H, STORY_W } from '@/ui/picture/canvas';
import { xy } from '../shapes';

/** Mulberry32: numbers from 0 up to 1. */
export function tohumlu(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

function build() {
  const draw = tohumlu(1453);
  const place = () => `M${xy([draw() * STORY_W, draw() * STORY_H])}`;
  const paths = { dark: '', light: '', fibres: '' };
  for (let i = 0; i < 1300; i++) {
    const corner = place();
    const side = (0.4 + draw() * 0.7).toFixed(2);
    paths[draw() < 0.6 ? 'dark' : 'light'] += `${corner}h${side}v${side}h-${side}z`;
  }
  for (let i = 0; i < 70; i++) {
    const start = place();
    const angle = draw() * Math.PI;
    const length = 3 + draw() * 7;
    const dx = length * Math.cos(angle);
    const dy = length * Math.sin(angle);
    paths.fibres += `${start}q${xy([dx / 2 + dy / 4, dy / 2 - dx / 4])} ${xy([dx, dy])}`;
  }
  return paths;
}

let built: ReturnType<typeof build> | undefined;

/** Made when it is first drawn: this file loads with every panel. */
export function paperTexture() {
  built ??= build();
  return built;
}
