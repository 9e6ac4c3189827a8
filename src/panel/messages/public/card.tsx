import { useState } from 'react';
import type { DuyuruKaydi } from '@/core/announcements/record';
import { getAdminAnnouncements, setAnnouncementActive } from '@/core/api/admin/messages';
import { ODA_SITESI, TV_PANO_ADRESI } from '@/core/settings';
import { BANT_EN_COK, banttaEtiketDuser, banttakiKayitlar, formOnizleme } from '@/core/tv/band';
import { liveList } from '@/panel/kit/changes/live-list';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { bildir } from '@/panel/kit/dialogs';
import { OnayPenceresi, OnaySatiri } from '@/panel/kit/frame/confirmation';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { BantSeridi } from '../band/strip';
import { useAdminName, useKept, useKeptWhileOpen } from '../kept';
import type { Sonuc } from '../outcome';
import { Detail, SonucSatiri, UyariKutusu } from '../pieces';
import { SureSecimi } from './duration';
import { YayindakiDuyurular } from './list';
import { yayinla } from './publish';
import { BOS_TASLAK, bitisOzeti, gunSaatTR, saatBasi, type Taslak } from './rules';

const duyurular = liveList(getAdminAnnouncements);

export function HerkeseDuyuruKarti() {
  const { adminToken } = useApp();
  const { colors } = useTheme();
  const { value: liste, error, reload } = duyurular.useList(adminToken);
  const name = useAdminName('duyuru');
  const [taslak, setTaslak] = useKept(name, BOS_TASLAK);
  const [sonuc, setSonuc] = useKeptWhileOpen<Sonuc | null>(`${name} sonucu`, null);
  /** "yayın", or the id of the record being unpublished. */
  const running = useRunning()[name];
  const [soruluyor, setSoruluyor] = useState(false);
  // Nothing on this card changes sooner than at a full hour.
  const now = saatBasi(gunSaatTR(useNow()));

  const yayinlaniyor = running === 'yayın';
  const baslik = taslak.baslik.trim();
  const metin = taslak.metin.trim();
  const eksik = !baslik || !metin;
  const onizleme = formOnizleme(taslak.baslik, taslak.metin);
  const banttakiler = banttakiKayitlar(liste ?? [], now);
  const serit = <BantSeridi b={onizleme?.b ?? ''} o={onizleme?.o ?? ''} />;

  const degis = (change: Partial<Taslak>) => setTaslak((current) => ({ ...current, ...change }));
  function yaz(change: Partial<Taslak>) {
    setSonuc(null);
    degis(change);
  }

  async function onayla() {
    // The window can still be pressed while it fades out.
    if (!adminToken || !soruluyor) return;
    setSoruluyor(false);
    await alone({ [name]: 'yayın' }, async () => {
      setSonuc(null);
      const reread = () => duyurular.reread(adminToken);
      const outcome = await yayinla(adminToken, taslak, liste, reread);
      setSonuc(outcome.sonuc);
      if (outcome.yayinlandi) setTaslak(BOS_TASLAK);
      if (!outcome.sonuc.ok && !duyurular.shown()) bildir('Herkese Duyuru', outcome.sonuc.metin);
      await reread();
    });
  }

  const kaldir = ({ id = 0 }: DuyuruKaydi) =>
    alone({ [name]: id }, () =>
      duyurular.change(
        adminToken ?? '',
        () => setAnnouncementActive(adminToken ?? '', id, false),
        (now) => !now.some((kayit) => kayit.id === id && kayit.active !== false),
      ),
    );

  return (
    <Card title="📺 Herkese Duyuru · TV bandı">
      <Muted>
        {`Oda TV panosunun kayan bandında (${TV_PANO_ADRESI}) ve ${ODA_SITESI}'de (ana sayfa ve Duyurular) görünür. Uygulamada duyuru ekranı yok; telefonlara da ulaşsın istersen aşağıdan bildirim de gönder.`}
      </Muted>
      <Field
        label="Başlık"
        placeholder="Başlık (örn. Oda genel kurulu)"
        maxLength={120}
        editable={!yayinlaniyor}
        value={taslak.baslik}
        onChangeText={(text) => yaz({ baslik: text })}
      />
      <Field
        multiline
        label="Metin"
        placeholder="Duyuru metni…"
        maxLength={2000}
        editable={!yayinlaniyor}
        value={taslak.metin}
        onChangeText={(text) => yaz({ metin: text })}
      />
      <UyariKutusu
        uyarilar={[
          onizleme?.icerikTuru === 'ilkCumle' &&
            '⚠ Bantta yalnız ilk cümle geçer — metnin tamamı sitede okunur.',
          onizleme?.icerikTuru === 'kesik' &&
            '⚠ İlk cümle bant için uzun: 160 karakterde kesilip “…” ile geçer. Kısa bir ilk cümleyle başlamak bantta daha iyi okunur.',
          !eksik &&
            banttaEtiketDuser(baslik, metin) &&
            '⚠ < > arasındaki yazı bantta görünmez (pano onu kod sayıp siler); sitede tam görünür. Ayraç yerine tırnak ya da parantez kullan.',
        ]}
      />
      <SureSecimi taslak={taslak} now={now} disabled={yayinlaniyor} degis={degis} />
      <Caption>TV BANDINDA BÖYLE GÖRÜNECEK</Caption>
      {serit}
      {banttakiler.length >= BANT_EN_COK && (
        <Muted tone="goldDim">
          {`Bantta şu an ${banttakiler.length} duyuru var (en çok ${BANT_EN_COK}). Yenisi başa geçer, en eskisi banttan düşer (sitede kalır).`}
        </Muted>
      )}
      <SwitchRow
        label="Ayrıca telefonlara bildirim de gönder"
        detail="Bildirimleri açık tüm telefonlara anlık bildirim gider; geri alınamaz."
        value={taslak.bildirim}
        disabled={yayinlaniyor}
        onChange={(bildirim) => degis({ bildirim })}
      />
      <Button
        label={taslak.bildirim ? 'Yayınla + Bildirim Gönder' : 'Yayınla'}
        busy={yayinlaniyor}
        busyLabel="Yayınlanıyor…"
        disabled={eksik}
        onPress={() => setSoruluyor(true)}
      />
      {eksik && !yayinlaniyor && !sonuc && <Detail>Yayınlamak için başlık ve metin gerekli.</Detail>}
      <SonucSatiri sonuc={sonuc} />
      <YayindakiDuyurular {...{ liste, banttakiler, error, now, running, reload, kaldir }} />
      <OnayPenceresi
        acik={soruluyor}
        baslik="Herkese duyurulsun mu?"
        onayYazi={taslak.bildirim ? 'Yayınla + Bildir' : 'Yayınla'}
        mesgul={running !== undefined}
        onVazgec={() => setSoruluyor(false)}
        onOnay={onayla}
      >
        <Muted>{`Oda TV panosunun bandında ve ${ODA_SITESI}'de (ana sayfa ve Duyurular) görünecek.`}</Muted>
        {serit}
        <OnaySatiri ad="Başlık">{baslik}</OnaySatiri>
        <OnaySatiri ad="Bantta son gün">{bitisOzeti(taslak, now)}</OnaySatiri>
        <OnaySatiri ad="Telefon bildirimi" renk={taslak.bildirim ? colors.down : colors.inkDim}>
          {taslak.bildirim ? 'Gidecek — bildirimleri açık tüm telefonlara; geri alınamaz' : 'Gitmeyecek'}
        </OnaySatiri>
      </OnayPenceresi>
    </Card>
  );
}
