import { useState } from 'react';
import type { DuyuruKaydi } from '@/core/announcements/record';
import { ODA_SITESI } from '@/core/settings';
import { duzMetin } from '@/core/text/server-text';
import { tied } from '@/core/text/tied';
import { BANT_EN_COK } from '@/core/tv/band';
import { tvKanaliMi } from '@/core/tv/tv';
import { OnayPenceresi } from '@/panel/kit/frame/confirmation';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Detail, ListeBasligi, ListeDurumu, Satir } from '../pieces';
import { duyuruBasligi, duyuruZamani } from '../records';
import { durumYazisi, yayindakiler } from './rules';

const FIRST_ROWS = 6;

interface Props {
  liste: DuyuruKaydi[] | undefined;
  banttakiler: DuyuruKaydi[];
  error: Error | null;
  now: number;
  /** What is under way; of an unpublishing, the record's id. */
  running: unknown;
  reload: () => void;
  kaldir: (kayit: DuyuruKaydi) => void;
}

const yazan = ({ olusturan, olusturanAd }: DuyuruKaydi) =>
  (olusturan ?? null) === null ? '' : ` · ${duzMetin(olusturanAd) || `kuyumcu #${olusturan}`} yazdı`;

export function YayindakiDuyurular({ liste, banttakiler, error, now, running, reload, kaldir }: Props) {
  const [hepsi, setHepsi] = useState(false);
  // The record stays while its window fades out.
  const [soru, setSoru] = useState<{ kayit: DuyuruKaydi; acik: boolean } | null>(null);
  const rows = liste && yayindakiler(liste);
  return (
    <>
      <ListeBasligi baslik={`Yayındaki duyurular${rows ? ` (${rows.length})` : ''}`} yenile={reload} />
      {rows && <Detail>{`Bantta şu an ${banttakiler.length} / ${BANT_EN_COK} duyuru geçiyor.`}</Detail>}
      <ListeDurumu rows={rows} error={error} bos="Yayında herkese açık duyuru yok." />
      {rows?.slice(0, hepsi ? undefined : FIRST_ROWS).map((kayit) => {
        const durum = durumYazisi(kayit, banttakiler, now);
        return (
          <Satir
            key={kayit.id}
            control={
              <TextLink
                label="Kaldır"
                spoken={`${duyuruBasligi(kayit)} duyurusunu yayından kaldır`}
                tone="down"
                busy={running !== undefined && running === kayit.id}
                disabled={running !== undefined}
                onPress={() => setSoru({ kayit, acik: true })}
              />
            }
          >
            <PanelText numberOfLines={1} style={panelStyles.rowTitle}>
              {duyuruBasligi(kayit)}
            </PanelText>
            {tvKanaliMi(kayit) && <Detail>{`📺 Yalnız TV${yazan(kayit)}`}</Detail>}
            <Detail>
              {`${tied(duyuruZamani(kayit))}${kayit.audience === 'all' ? ' · kuyumculara da' : ''} · `}
              <PanelText tone={durum.renk}>{tied(durum.metin)}</PanelText>
            </Detail>
          </Satir>
        );
      })}
      {rows && rows.length > FIRST_ROWS && (
        <TextLink
          label={hepsi ? 'Daha az göster' : `Tümünü göster (${rows.length})`}
          onPress={() => setHepsi(!hepsi)}
        />
      )}
      {soru && (
        <OnayPenceresi
          tehlikeli
          acik={soru.acik}
          baslik="Yayından kaldırılsın mı?"
          onayYazi="Kaldır"
          mesgul={running !== undefined}
          onVazgec={() => setSoru({ ...soru, acik: false })}
          onOnay={() => {
            if (!soru.acik) return;
            setSoru({ ...soru, acik: false });
            kaldir(soru.kayit);
          }}
        >
          <Muted>
            {tvKanaliMi(soru.kayit)
              ? `“${duyuruBasligi(soru.kayit)}” TV bandından kalkar (uygulamada ve sitede zaten görünmüyordu). Kayıt silinmez; yazan hesap kendi panelinden yeniden yayınlayabilir.`
              : `“${duyuruBasligi(soru.kayit)}” Oda TV bandından ve ${ODA_SITESI}'den (ana sayfa ve Duyurular) kalkar. Kayıt silinmez; web yönetim panelinden yeniden yayınlanabilir.`}
          </Muted>
          {soru.kayit.audience === 'all' && (
            <Muted tone="down">
              Bu duyuru kuyumculara da yayımlanmıştı (web panelinde "Her İkisi"): kuyumcu tarafında da
              kapanır.
            </Muted>
          )}
        </OnayPenceresi>
      )}
    </>
  );
}
