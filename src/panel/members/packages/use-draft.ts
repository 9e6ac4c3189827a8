import { useRef, useState } from 'react';
import { readRecords } from '@/core/base/readers';
import type { Paket, PaketAyari, Sinir, SinirAlani } from '@/core/members/packages';
import { duzAd } from '@/core/text/server-text';
import { inForce } from '@/panel/kit/changes/outcome';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import type { EtkilenenSatir } from './answer';
import { ayarAyni, type Degisim, degisim, taslakOf } from './draft';
import { paketAyarDene, paketAyarlariYukle, paketAyarYaz } from './store';

/** The limits as edited, and their way to the server: a dry run, a question if anybody loses, the write. */
export function usePaketTaslagi(token: string, kayitli: PaketAyari) {
  const [edits, setEdits] = useState<Degisim>({});
  /** The write sends the very body that the dry run has checked. */
  const [checked, setChecked] = useState<{ body: Degisim; rows: EtkilenenSatir[] } | null>(null);
  const { mesgul, calistir } = useIslemKilidi('packages');
  const taslak = taslakOf(kayitli, edits);

  /** The last save got no answer: the limits that are held may not be those in force. */
  const unsure = useRef(false);
  function edit(next: Degisim | ((current: Degisim) => Degisim)) {
    setEdits(next);
    if (unsure.current) void paketAyarlariYukle(token);
  }

  async function write(body: Degisim) {
    const outcome = await paketAyarYaz(token, body);
    unsure.current = outcome.kind === 'unknown';
    if (!inForce(outcome)) return;
    setEdits({});
    setChecked(null);
    bildir('Kaydedildi ✓', 'Paket ayarları güncellendi.');
  }

  async function check() {
    const body = degisim(kayitli, edits);
    const { etkilenen } = await paketAyarDene(token, body);
    const rows = (readRecords(etkilenen) ?? []).map((row) => ({
      ...row,
      ad: duzAd(row.ad) ?? '',
    })) as unknown as EtkilenenSatir[];
    if (rows.length > 0) setChecked({ body, rows });
    else await write(body);
  }

  return {
    taslak,
    mesgul,
    degisti: !ayarAyni(kayitli, taslak),
    etkilenen: checked?.rows ?? null,
    degistir(paket: Paket, alan: SinirAlani, deger: Sinir) {
      edit((current) => degisim(kayitli, { ...current, [paket]: { ...current[paket], [alan]: deger } }));
      setChecked(null);
    },
    geriAl: () => edit({}),
    kaydet: () => calistir(() => check().catch(olmadi)),
    onayla: () => checked && calistir(() => write(checked.body)),
    vazgec: () => setChecked(null),
  };
}

export type PaketTaslagi = ReturnType<typeof usePaketTaslagi>;
