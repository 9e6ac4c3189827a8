import { useState } from 'react';
import { View } from 'react-native';
import { accountId } from '@/core/session/token';
import {
  aktifSayilir,
  bugunTR,
  kayittanTaslak,
  TV_AKTIF_EN_COK,
  type TvDuyurusu,
  yeniTaslak,
} from '@/core/tv/tv';
import { OnayPenceresi } from '@/panel/kit/frame/confirmation';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { ListeBasligi, ListeDurumu, Satir, SonucSatiri } from '../pieces';
import { TvDuyuruFormu } from './form';
import { tvDurumYazisi } from './rules';
import { useTvDuyurulari } from './use-tv';

const TITLE = '📺 TV Duyuruları';

const basligi = ({ baslik }: TvDuyurusu) => baslik || 'Duyuru';

export function TvDuyuruKarti({ saltOkunur }: { saltOkunur: boolean }) {
  const { jewelerToken: token } = useApp();
  if (!token) return null;
  return (
    <Duyurular key={`${accountId(token) ?? token} ${saltOkunur}`} token={token} saltOkunur={saltOkunur} />
  );
}

function Duyurular({ token, saltOkunur }: { token: string; saltOkunur: boolean }) {
  const { colors } = useTheme();
  const tv = useTvDuyurulari(token);
  const { liste, formDegis, running, sonuc } = tv;
  // The owner's own draft is none of the admin's business.
  const form = saltOkunur ? null : tv.form;
  const mesgul = running !== undefined;
  // A long list would hide what its last row was refused.
  const atRow = liste?.some(({ id }) => id === sonuc?.kayit);
  // The record stays while its window fades out.
  const [silme, setSilme] = useState<{ kayit: TvDuyurusu; acik: boolean } | null>(null);
  const now = useDakika() * MINUTE_MS;
  const aktifSayisi = liste?.filter((kayit) => aktifSayilir(kayit, now)).length ?? 0;
  const dolu = aktifSayisi >= TV_AKTIF_EN_COK;

  if (tv.yetkiYok)
    return (
      <Card title={TITLE}>
        <Muted>
          Bu hesabın TV duyurusu yetkisi kapalı. Yazdığın duyurular silinmedi; yetki yeniden açılınca TV
          bandında yine görünür.
        </Muted>
      </Card>
    );

  return (
    // The form opens and closes above the rows, and their links act at once.
    <TouchRest since={`${form !== null} ${liste?.length}`}>
      <Card title={TITLE}>
        <Muted>
          {`Yazdığın duyuru YALNIZ TV panolarının kayan duyuru bandında görünür (Oda panosu ve TV ekranları). Uygulamada, sitede ve kuyumcu duyurularında görünmez; telefonlara bildirim gitmez. Aynı anda en çok ${TV_AKTIF_EN_COK} aktif duyuru; her işlem adınla işlem günlüğüne düşer.`}
        </Muted>
        {saltOkunur && (
          <Muted tone="goldDim">Vekaleten girişte salt okunur — duyuruyu hesabın sahibi yazar.</Muted>
        )}
        {form && (
          <TvDuyuruFormu
            t={form.taslak}
            yeni={form.id === null}
            mesgul={mesgul}
            bugun={bugunTR(now)}
            degis={(taslak) => formDegis({ ...form, taslak })}
            kaydet={tv.kaydet}
            vazgec={() => formDegis(null)}
          />
        )}
        {!form && !saltOkunur && (
          <>
            <Button
              label="＋ Yeni TV duyurusu"
              disabled={mesgul || !liste}
              onPress={() => formDegis({ id: null, taslak: { ...yeniTaslak(Date.now()), aktif: !dolu } })}
            />
            {dolu && (
              <Muted tone="goldDim">
                {`${TV_AKTIF_EN_COK} duyurun yayında ya da sırada (en çok ${TV_AKTIF_EN_COK}). Yenisini yayında olmadan kaydedebilir ya da önce birini yayından kaldırabilirsin.`}
              </Muted>
            )}
          </>
        )}
        {!atRow && <SonucSatiri sonuc={sonuc} />}
        <ListeBasligi
          baslik={`Duyurularım${liste ? ` · ${aktifSayisi} / ${TV_AKTIF_EN_COK} aktif` : ''}`}
          spoken="TV duyurularını yenile"
          yenile={tv.reload}
        />
        <ListeDurumu rows={liste} error={tv.error} bos="Henüz TV duyurun yok." />
        {liste?.map((kayit) => {
          const durum = tvDurumYazisi(kayit, colors, now);
          return (
            <Satir key={kayit.id}>
              <PanelText
                numberOfLines={2}
                tone={kayit.aktif ? 'ink' : 'inkFaint'}
                style={panelStyles.rowTitle}
              >
                {basligi(kayit)}
              </PanelText>
              {!!kayit.metin && <Muted numberOfLines={2}>{kayit.metin}</Muted>}
              <PanelText style={[panelStyles.rowDetail, { color: durum.renk }]}>{durum.metin}</PanelText>
              {!saltOkunur && (
                <View style={[panelStyles.wrap, { columnGap: 20 }]}>
                  <TextLink
                    label="Düzenle"
                    spoken={`${basligi(kayit)} duyurusunu düzenle`}
                    disabled={mesgul}
                    onPress={() => formDegis({ id: kayit.id, taslak: kayittanTaslak(kayit, Date.now()) })}
                  />
                  <TextLink
                    label={kayit.aktif ? 'Yayından kaldır' : 'Yayınla'}
                    busy={running === kayit.id}
                    tone={kayit.aktif ? 'goldDim' : 'accent'}
                    disabled={mesgul}
                    onPress={() => tv.yayinDegistir(kayit)}
                  />
                  <TextLink
                    label="Sil"
                    spoken={`${basligi(kayit)} duyurusunu sil`}
                    tone="down"
                    disabled={mesgul}
                    onPress={() => setSilme({ kayit, acik: true })}
                  />
                </View>
              )}
              {sonuc?.kayit === kayit.id && <SonucSatiri sonuc={sonuc} />}
            </Satir>
          );
        })}
        {silme && (
          <OnayPenceresi
            tehlikeli
            acik={silme.acik}
            baslik="TV duyurusu silinsin mi?"
            onayYazi="Sil"
            mesgul={mesgul}
            onVazgec={() => setSilme({ ...silme, acik: false })}
            onOnay={() => {
              if (!silme.acik) return;
              setSilme({ ...silme, acik: false });
              tv.sil(silme.kayit);
            }}
          >
            <Muted>
              {`“${basligi(silme.kayit)}” TV bandından kalkar ve kalıcı olarak silinir. Yalnız geçici olarak kaldırmak istiyorsan “Yayından kaldır”ı kullan.`}
            </Muted>
          </OnayPenceresi>
        )}
      </Card>
    </TouchRest>
  );
}
