import { useState } from 'react';
import { setMobilAyar } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { isRecord } from '@/core/base/readers';
import type { OdaBilgisi } from '@/core/members/types';
import { bildir } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';
import { Note, Section } from '@/panel/kit/pieces';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import type { Islem } from '../changes';
import type { PaketAyarDeposu } from '../packages/store';
import { DIGER_TANIMI, PREMIUM_TANIMI } from './definitions';
import { OneCikanSecimi } from './featured';
import { takipciOkumaYazi } from './followers';
import { SiraSecici } from './selector';

const TAKIP_NOTU =
  'Takip kayıtları şişirilebildiği için bir kuyumcunun takipçisi 24 saatte olağan dışı artınca işlem günlüğüne uyarı düşer; şüphelendiğin kuyumcuyu kartındaki “Takipçi sıralamasında sayma” ile dışarıda bırakırsın (rehberde görünen takipçi sayısı değişmez).';

interface Props {
  mobil: OdaBilgisi['mobil'];
  d: PaketAyarDeposu;
  token: string;
  liste: AdminKuyumcuKaydi[];
  islem: Islem;
}

/** The directory's two orders, and the strip at its head. */
export function RehberBolumu({ mobil, d, token, liste, islem }: Props) {
  // The chamber's document follows a change only later.
  const [override, setOverride] = useState<boolean | null>(null);
  const { mesgul, calistir } = useIslemKilidi();
  const seritAcik = override ?? mobil?.oneCikanSerit !== false;
  const cevap = d.tanimiyor ? null : d.cevap;
  const yeniKipler = cevap?.ayar.digerSira !== undefined;

  async function turnStrip(oneCikanSerit: boolean) {
    setOverride(oneCikanSerit);
    const outcome = await certain({ send: () => setMobilAyar(token, { oneCikanSerit }) });
    if (outcome.kind !== 'done') {
      // Without an answer only the chamber's document can tell.
      setOverride(outcome.kind === 'unknown' ? null : seritAcik);
      return bildir('Olmadı', yazmaHatasi(outcome));
    }
    const mobil = outcome.reply?.mobil;
    if (!isRecord(mobil) || mobil.oneCikanSerit === oneCikanSerit) return;
    setOverride(null);
    bildir('Kaydedilmedi', 'Sunucu bu anahtarı henüz tanımıyor — sunucu güncellenince yeniden dene.');
  }

  return (
    <Section title="REHBER">
      {cevap && <SiraSecici d={d} token={token} t={PREMIUM_TANIMI(yeniKipler)} />}
      {yeniKipler && (
        <Section>
          <SiraSecici d={d} token={token} t={DIGER_TANIMI} />
        </Section>
      )}
      {cevap && [cevap.ayar.premiumSira, cevap.ayar.digerSira].includes('takipci') && (
        <Note tone="inkFaint">
          {[TAKIP_NOTU, takipciOkumaYazi(cevap.takipciAlindi)].filter(Boolean).join(' ')}
        </Note>
      )}
      <Section>
        <SwitchRow
          label="Öne çıkanlar şeridi"
          state={seritAcik ? 'Açık' : 'Kapalı'}
          stateTone={seritAcik ? 'up' : 'down'}
          detail="Rehberin başındaki kayan şerit. Kapatınca seçimler silinmez; açınca aynen geri gelir."
          value={seritAcik}
          disabled={mesgul}
          onChange={(value) => calistir(() => turnStrip(value))}
        />
        <OneCikanSecimi
          liste={liste}
          islem={islem}
          token={token}
          seritAcik={seritAcik}
          esitSira={cevap?.ayar.premiumSira ?? 'sabit'}
        />
        <Note tone="inkFaint">
          Değişiklik cihazlara birkaç dakika içinde yansır. Eski uygulama sürümleri şerit anahtarını okumaz.
        </Note>
      </Section>
    </Section>
  );
}
