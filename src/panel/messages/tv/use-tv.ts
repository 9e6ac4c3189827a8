import { useState } from 'react';
import { certain } from '@/core/api/certain';
import {
  tvDuyuruAktif,
  tvDuyuruEkle,
  tvDuyuruGuncelle,
  tvDuyurulariAl,
  tvDuyuruSil,
} from '@/core/api/jeweler';
import { contains } from '@/core/base/equal';
import { accountId } from '@/core/session/token';
import { withReason } from '@/core/text/joined';
import {
  aktifSiniriDolu,
  TV_AKTIF_EN_COK,
  type TvDuyurusu,
  type TvDuyuruTaslagi,
  tvGovdesi,
  tvTaslakHatasi,
} from '@/core/tv/tv';
import { liveList } from '@/panel/kit/changes/live-list';
import { whyNot } from '@/panel/kit/changes/outcome';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { bildir } from '@/panel/kit/dialogs';
import { useKept, useKeptWhileOpen } from '../kept';
import { basarili, basarisiz, type Sonuc } from '../outcome';
import { kayitMetni, yetkiHatasiMi } from './rules';

/** `id`: the record being edited; null for a new one. */
type Form = { id: number | null; taslak: TvDuyuruTaslagi };

const duyurular = liveList(tvDuyurulariAl);

/** A jeweler's TV announcements, the open form, and what can be done to them. */
export function useTvDuyurulari(token: string) {
  const { value: liste, error, reload } = duyurular.useList(token);
  // A draft outlives a renewed token, but never reaches another account.
  const name = `${accountId(token) ?? token} tv`;
  /** "form", or the id of the record that is changed from its row. */
  const running = useRunning()[name];
  const [form, setForm] = useKept<Form | null>(name, null);
  /** `kayit`: the record whose row it belongs to. */
  const [sonuc, setSonuc] = useKeptWhileOpen<(Sonuc & { kayit?: number }) | null>(`${name} sonucu`, null);
  const [refusedToken, setRefusedToken] = useState<string | null>(null);

  interface Action {
    /** Before the reason, when it is refused. */
    prefix: string;
    send: () => Promise<unknown>;
    holds: (now: TvDuyurusu[]) => boolean;
    done?: () => void;
    kayit?: number;
  }

  const run = ({ prefix, send, holds, done, kayit }: Action) =>
    alone({ [name]: kayit ?? 'form' }, async () => {
      setSonuc(null);
      const outcome = await certain({ send, read: () => duyurular.reread(token), holds });
      if (outcome.kind === 'done') done?.();
      else if (yetkiHatasiMi(outcome.error)) {
        setRefusedToken(token);
        setForm(null);
      } else {
        const reason = whyNot(outcome, outcome.now !== null);
        const metin = outcome.kind === 'refused' ? withReason(prefix, reason ?? '', ': ') : (reason ?? '');
        setSonuc({ ...basarisiz(metin), kayit });
        if (!duyurular.shown()) bildir('TV Duyuruları', metin);
      }
      const renewed = outcome.now ?? (outcome.kind === 'unknown' ? null : await duyurular.reread(token));
      if (renewed) setRefusedToken(null);
    });

  function kaydet() {
    if (!form) return;
    const { id, taslak } = form;
    const hata = tvTaslakHatasi(taslak, liste ?? [], id, Date.now());
    if (hata) return setSonuc(basarisiz(hata));
    const known = (kayit: TvDuyurusu) => liste?.some((each) => each.id === kayit.id);
    return run({
      prefix: 'Kaydedilemedi',
      send: () => (id === null ? tvDuyuruEkle(token, taslak) : tvDuyuruGuncelle(token, id, taslak)),
      holds: (now) =>
        now.some(
          (kayit) => (id === null ? !known(kayit) : kayit.id === id) && contains(kayit, tvGovdesi(taslak)),
        ),
      done: () => {
        setForm(null);
        setSonuc(basarili(kayitMetni(id === null, taslak.aktif)));
      },
    });
  }

  function yayinDegistir({ id, aktif }: TvDuyurusu) {
    if (!aktif && aktifSiniriDolu(liste ?? [], id, Date.now()))
      return setSonuc({
        ...basarisiz(
          `Aynı anda en çok ${TV_AKTIF_EN_COK} aktif TV duyurusu olabilir. Önce birini yayından kaldır.`,
        ),
        kayit: id,
      });
    return run({
      prefix: 'Olmadı',
      send: () => tvDuyuruAktif(token, id, !aktif),
      holds: (now) => now.some((kayit) => kayit.id === id && kayit.aktif !== aktif),
      kayit: id,
    });
  }

  const sil = ({ id }: TvDuyurusu) =>
    run({
      prefix: 'Silinemedi',
      send: () => tvDuyuruSil(token, id),
      holds: (now) => !now.some((kayit) => kayit.id === id),
      done: () => {
        setForm((open) => (open?.id === id ? null : open));
        setSonuc(basarili('Silindi; TV bandından birkaç dakika içinde kalkar.'));
      },
      kayit: id,
    });

  /** Opens, changes or closes the form. */
  function formDegis(next: Form | null) {
    setSonuc(null);
    setForm(next);
  }

  const yetkiYok = refusedToken === token || yetkiHatasiMi(error);
  return { liste, error, reload, yetkiYok, running, sonuc, form, formDegis, kaydet, yayinDegistir, sil };
}
