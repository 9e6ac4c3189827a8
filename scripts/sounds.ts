// Two short notification sounds, made of decaying partials as a struck metal has them.

const RATE = 44_100;

interface Tone {
  /** Start in seconds. */
  t: number;
  hz: number;
  strength: number;
  /** Seconds until it has fallen to a third. */
  decay: number;
}

function wav(seconds: number, tones: Tone[]): Buffer {
  const n = Math.round(seconds * RATE);
  const wave = new Float64Array(n);
  for (const { t, hz, strength, decay } of tones) {
    for (let i = Math.round(t * RATE); i < n; i++) {
      const age = i / RATE - t;
      const attack = Math.min(1, age / 0.004);
      wave[i]! += strength * attack * Math.exp(-age / decay) * Math.sin(2 * Math.PI * hz * age);
    }
  }
  const peak = wave.reduce((m, x) => Math.max(m, Math.abs(x)), 0);
  const data = Buffer.alloc(44 + n * 2);
  data.write('RIFF', 0);
  data.writeUInt32LE(36 + n * 2, 4);
  data.write('WAVEfmt ', 8);
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20); // PCM
  data.writeUInt16LE(1, 22); // mono
  data.writeUInt32LE(RATE, 24);
  data.writeUInt32LE(RATE * 2, 28);
  data.writeUInt16LE(2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36);
  data.writeUInt32LE(n * 2, 40);
  for (let i = 0; i < n; i++) {
    const fade = Math.min(1, (n - i) / (0.08 * RATE));
    data.writeInt16LE(Math.round((wave[i]! / peak) * fade * 0.8 * 32_767), 44 + i * 2);
  }
  return data;
}

/** A struck metal: its partials are no whole multiples, and the high ones die first. */
const metal = (t: number, hz: number, strength: number, decay: number, ratios: number[]): Tone[] =>
  ratios.map((ratio, i) => ({
    t,
    hz: hz * ratio,
    strength: strength / (i + 1) ** 1.3,
    decay: decay / (1 + i * 0.7),
  }));

/** Price alarms: one soft, low stroke. */
export const gong = () => wav(2, metal(0, 196, 1, 0.75, [1, 1.008, 1.52, 2.01, 2.74, 3.62]));

/** Other notices: two small bells, a fourth apart. */
export const zil = () =>
  wav(1.1, [...metal(0, 1175, 1, 0.22, [1, 2.76, 5.4]), ...metal(0.13, 1568, 0.9, 0.32, [1, 2.76, 5.4])]);
