import { useState } from 'react';
import { yanitBelirsizMi } from '@/core/api/client';
import {
  tvDuyuruAktif,
  tvDuyuruEkle,
  tvDuyuruGuncelle,
  tvDuyurulariAl,
  tvDuyuruSil,
} from '@/core/api/jeweler';
import {
  aktifSiniriDolu,
  TV_AKTIF_EN_COK,
  type TvDuyurusu,
  type TvDuyuruTaslagi,
  tvTaslakHatasi,
} from '@/core/tv/tv';
import { hataMesaji } from '@/panel/kit/errors';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { basarili, basarisiz, islemBelirsiz, type Sonuc } from '../outcome';
import { useListe } from '../use-list';
import { kayitMetni, yetkiHatasiMi } from './rules';

/** `id`: the record being edited; null for a new one. */
type Form = { id: number | null; taslak: TvDuyuruTaslagi };

/** A jeweler's TV announcements, the open form, and what can be done to them. */
export function useTvDuyurulari(token: string) {
  const { value: liste, error, yenile } = useListe(token, tvDuyurulariAl);
  const { mesgul, calistir } = useIslemKilidi();
  const [form, setForm] = useState<Form | null>(null);
  const [sonuc, setSonuc] = useState<Sonuc | null>(null);
  const [mesgulKayit, setMesgulKayit] = useState<number | null>(null);
  const [refusedToken, setRefusedToken] = useState<string | null>(null);

  async function send(prefix: string, request: Promise<unknown>, done?: () => void) {
    setSonuc(null);
    let unclear = false;
    try {
      await request;
      done?.();
    } catch (cause) {
      unclear = yanitBelirsizMi(cause);
      if (yetkiHatasiMi(cause)) {
        setRefusedToken(token);
        setForm(null);
      } else setSonuc(basarisiz(unclear ? islemBelirsiz(false) : `${prefix}: ${hataMesaji(cause)}`));
    }
    if (await yenile()) {
      setRefusedToken(null);
      if (unclear) setSonuc(basarisiz(islemBelirsiz(true)));
    }
    setMesgulKayit(null);
  }

  const kaydet = () =>
    calistir(async () => {
      if (!form) return;
      const { id, taslak } = form;
      const hata = tvTaslakHatasi(taslak, liste ?? [], id, Date.now());
      if (hata) return setSonuc(basarisiz(hata));
      const request = id === null ? tvDuyuruEkle(token, taslak) : tvDuyuruGuncelle(token, id, taslak);
      await send('Kaydedilemedi', request, () => {
        setForm(null);
        setSonuc(basarili(kayitMetni(id === null, taslak.aktif)));
      });
    });

  const yayinDegistir = ({ id, aktif }: TvDuyurusu) =>
    calistir(async () => {
      if (!aktif && aktifSiniriDolu(liste ?? [], id, Date.now()))
        return setSonuc(
          basarisiz(
            `Aynı anda en çok ${TV_AKTIF_EN_COK} aktif TV duyurusu olabilir. Önce birini yayından kaldır.`,
          ),
        );
      setMesgulKayit(id);
      await send('Olmadı', tvDuyuruAktif(token, id, !aktif));
    });

  const sil = ({ id }: TvDuyurusu) =>
    calistir(async () => {
      setMesgulKayit(id);
      await send('Silinemedi', tvDuyuruSil(token, id), () => {
        setForm((open) => (open?.id === id ? null : open));
        setSonuc(basarili('Silindi; TV bandından birkaç dakika içinde kalkar.'));
      });
    });

  /** Opens, changes or closes the form. */
  function formDegis(next: Form | null) {
    setSonuc(null);
    setForm(next);
  }

  const yetkiYok = refusedToken === token || yetkiHatasiMi(error);
  return {
    liste,
    error,
    yenile,
    yetkiYok,
    mesgul,
    mesgulKayit,
    sonuc,
    form,
    formDegis,
    kaydet,
    yayinDegistir,
    sil,
  };
}
