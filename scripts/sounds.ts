// Two short notification sounds, made of decaying partials as a struck metal has them.

const HIZ = 44_100;

interface Ses {
  /** Start in seconds. */
  t: number;
  hz: number;
  guc: number;
  /** Seconds until it has fallen to a third. */
  sonme: number;
}

function wav(saniye: number, sesler: Ses[]): Buffer {
  const n = Math.round(saniye * HIZ);
  const dalga = new Float64Array(n);
  for (const { t, hz, guc, sonme } of sesler) {
    for (let i = Math.round(t * HIZ); i < n; i++) {
      const an = i / HIZ - t;
      const vurus = Math.min(1, an / 0.004);
      dalga[i]! += guc * vurus * Math.exp(-an / sonme) * Math.sin(2 * Math.PI * hz * an);
    }
  }
  const tepe = dalga.reduce((m, x) => Math.max(m, Math.abs(x)), 0);
  const veri = Buffer.alloc(44 + n * 2);
  veri.write('RIFF', 0);
  veri.writeUInt32LE(36 + n * 2, 4);
  veri.write('WAVEfmt ', 8);
  veri.writeUInt32LE(16, 16);
  veri.writeUInt16LE(1, 20); // PCM
  veri.writeUInt16LE(1, 22); // mono
  veri.writeUInt32LE(HIZ, 24);
  veri.writeUInt32LE(HIZ * 2, 28);
  veri.writeUInt16LE(2, 32);
  veri.writeUInt16LE(16, 34);
  veri.write('data', 36);
  veri.writeUInt32LE(n * 2, 40);
  for (let i = 0; i < n; i++) {
    const bitis = Math.min(1, (n - i) / (0.08 * HIZ));
    veri.writeInt16LE(Math.round((dalga[i]! / tepe) * bitis * 0.8 * 32_767), 44 + i * 2);
  }
  return veri;
}

/** A struck metal: its partials are no whole multiples, and the high ones die first. */
const metal = (t: number, hz: number, guc: number, sonme: number, oranlar: number[]): Ses[] =>
  oranlar.map((oran, i) => ({ t, hz: hz * oran, guc: guc / (i + 1) ** 1.3, sonme: sonme / (1 + i * 0.7) }));

/** Price alarms: one soft, low stroke. */
export const gong = () => wav(2, metal(0, 196, 1, 0.75, [1, 1.008, 1.52, 2.01, 2.74, 3.62]));

/** Other notices: two small bells, a fourth apart. */
export const zil = () =>
  wav(1.1, [...metal(0, 1175, 1, 0.22, [1, 2.76, 5.4]), ...metal(0.13, 1568, 0.9, 0.32, [1, 2.76, 5.4])]);
