// The currency card's state and everything that changes it: reads, edits, saves and mode switches.
import { getDovizFark, onayUyarilari, setDovizFark, setDovizKip } from '@/core/api/admin/prices';
import { certain } from '@/core/api/certain';
import { getKuyumcuDovizFark, setKuyumcuDovizFark } from '@/core/api/jeweler';
import { steadyNow } from '@/core/base/steady-clock';
import { createStore } from '@/core/base/store';
import type { DovizFarkKaydi, DovizKipi } from '@/core/rates/record';
import { ayniKur, type Taraf } from '@/core/rates/spreads';
import { bildir, onayBekle, onayIste } from '@/panel/kit/dialogs';
import { hataMesaji, yazmaHatasi } from '@/panel/kit/errors';
import { dovizTazele } from '@/shell/live/rates-store';
import { type Editing, kayitEngelli, kiptekiler, kisaAd, kodlarYaz, satirDegistiMi, uzunAd } from './checks';
import {
  type DovizFarkTaslagi,
  elleDegeri,
  elleGirdisi,
  elleTaslakDegeri,
  type FarkGirdisi,
  farkTaslagi,
  type Kapsam,
  type Kod,
  kodlaraSuz,
  taslakKur,
  taslakTazele,
  yuvarlaTaslagi,
} from './draft';
import { cakismaKaydi, cakismaMi, runBulk } from './modes/bulk-run';
import {
  gecisSonucu,
  type KipGecisi,
  kipIstegiElleDegeri,
  topluKipOzeti,
  topluPlan,
  yayinDoldurmaDegeri,
} from './modes/plans';
import { answeredInTime, onceKaydedin } from './notices';
import { type KayitIstegi, kayitIstegi, kayitSorusu, kayittaMi, uzakFiyatMetni } from './request';

type Write = 'save' | 'switch' | 'bulk';

interface State {
  editing: Editing | null;
  loadError: string | null;
  writing: Write | null;
  gecis: KipGecisi | null;
  toplu: DovizKipi | null;
  /** A write had no answer, and nothing was read since: what is on air may be another than the record says. */
  unclear: boolean;
}

export function createEditor(token: string, kapsam: Kapsam) {
  const [get, put] =
    kapsam === 'admin' ? [getDovizFark, setDovizFark] : [getKuyumcuDovizFark, setKuyumcuDovizFark];
  const store = createStore<State>({
    editing: null,
    loadError: null,
    writing: null,
    gecis: null,
    toplu: null,
    unclear: false,
  });
  const set = (fields: Partial<State>) => store.set((state) => ({ ...state, ...fields }));
  /** Raised when a write starts and when it ends: a read that overlaps one may hold what it replaced. */
  let counter = 0;
  let asking = false;

  /** With `forced` the other edited rows stay; without it the draft starts anew. */
  function take(kayit: DovizFarkKaydi, forced?: readonly unknown[]) {
    const old = store.get().editing?.taslak;
    set({
      unclear: false,
      editing: { kayit, kapsam, taslak: old && forced ? taslakTazele(old, kayit, forced) : taslakKur(kayit) },
    });
  }

  function edit(change: (taslak: DovizFarkTaslagi, editing: Editing) => Partial<DovizFarkTaslagi>) {
    const { editing } = store.get();
    if (editing)
      set({ editing: { ...editing, taslak: { ...editing.taslak, ...change(editing.taslak, editing) } } });
  }

  async function read() {
    const asked = counter;
    const kayit = await get(token);
    if (asked === counter && !store.get().writing) take(kayit, []);
  }

  /** One at a time, however quick the second tap. */
  async function write(writing: Write, work: () => Promise<void>) {
    if (store.get().writing) return;
    counter++;
    set({ writing });
    try {
      await work();
    } finally {
      counter++;
      set({ writing: null });
    }
  }

  function kaydedildi(kayit: DovizFarkKaydi, kodlar?: Kod[]) {
    take(kayit, kodlar);
    void dovizTazele();
  }

  /** The record that is in force after a write, or null; then the user has been told. */
  async function inForce(
    send: () => Promise<DovizFarkKaydi>,
    holds: (now: DovizFarkKaydi) => boolean,
    resend: (onay: string[]) => unknown,
    sent: string[],
  ): Promise<DovizFarkKaydi | null> {
    const outcome = await certain({ send, read: () => get(token), holds });
    if (outcome.kind === 'done') return outcome.reply ?? outcome.now;
    const clash = cakismaKaydi(outcome.error);
    // The same again after a lost answer: the other who changed it was this user.
    if (clash && holds(clash)) return clash;
    if (outcome.now) take(outcome.now, []);
    if (outcome.kind === 'refused') kayitHatasi(outcome.error, resend, sent);
    else {
      set({ unclear: true });
      bildir('Yanıt alınamadı', yazmaHatasi(outcome));
    }
    return null;
  }

  function kayitHatasi(error: unknown, resend: (onay: string[]) => unknown, sent: string[]) {
    const uyarilar = onayUyarilari(error);
    if (uyarilar) {
      const onay = [...new Set([...sent, ...uyarilar.map(({ kod }) => kod)])];
      const asked = steadyNow();
      return onayIste(
        'Kontrol edin',
        hataMesaji(error),
        'Yine de kaydet',
        () => answeredInTime(asked) && resend(onay),
      );
    }
    if (!cakismaMi(error)) return bildir('Kaydedilemedi', hataMesaji(error));
    set({ gecis: null });
    const [kayit, { cakisan }] = [cakismaKaydi(error), error.govde];
    if (kayit) take(kayit, Array.isArray(cakisan) ? cakisan : []);
    bildir('Bu arada değiştirildi', hataMesaji(error));
  }

  const send = (istek: KayitIstegi, before: DovizFarkKaydi, onay: string[] = []): Promise<void> =>
    write('save', async () => {
      const { fark, yuvarla, baz, elle, elleTazele } = istek;
      const kayit = await inForce(
        () => put(token, fark, yuvarla, baz, { elle, elleTazele, onay }),
        (now) => kayittaMi(now, istek, before),
        (more) => send(istek, before, more),
        onay,
      );
      if (!kayit) return;
      kaydedildi(kayit);
      bildir(
        'Kaydedildi ✓',
        'Yeni döviz fiyatları en geç 1–2 dakikada uygulamada ve sitede görünür; widget kendi tazelenme zamanında güncellenir.',
      );
    });

  const sendSwitch = (gecis: KipGecisi, onay: string[] = []): Promise<void> =>
    write('switch', async () => {
      const { k, kip, dolgu } = gecis;
      const elle = kipIstegiElleDegeri(elleTaslakDegeri(gecis.elle).kur, dolgu);
      const kayit = await inForce(
        // The mode that the dialog was opened on: a poll since then must not hide a colleague's switch.
        () => setDovizKip(token, k, kip, kip === 'elle' ? 'canli' : 'elle', elle, onay),
        (now) => now.kip?.[k] === kip && (!elle || ayniKur(elleDegeri(now.elle?.[k]), elle)),
        (more) => sendSwitch(gecis, more),
        onay,
      );
      if (!kayit) return;
      kaydedildi(kayit, [k]);
      set({ gecis: null });
      bildir('Kaydedildi ✓', gecisSonucu(gecis, elle, kayit));
    });

  /** One question at a time, however quick the second tap. */
  async function agreed(baslik: string, metin: string, uzak: boolean): Promise<boolean> {
    asking = true;
    const asked = steadyNow();
    const yes = await onayBekle(baslik, metin, uzak ? 'Yine de kaydet' : 'Kaydet', uzak);
    asking = false;
    return yes && answeredInTime(asked);
  }

  return {
    store,
    load() {
      set({ loadError: null });
      return read().catch((error) => set({ loadError: hataMesaji(error) }));
    },
    /** A failure leaves the last record standing. */
    poll: () => read().catch(() => undefined),

    girdiDegis: (kod: Kod, taraf: Taraf, girdi: FarkGirdisi) =>
      edit(({ fark }) => ({ fark: { ...fark, [kod]: { ...fark[kod], [taraf]: girdi } } })),
    adimDegis: (kod: Kod, adim: number) => edit(({ yuv }) => ({ yuv: { ...yuv, [kod]: adim } })),
    elleDegis: (kod: Kod, taraf: Taraf, metin: string) =>
      edit(({ elle, tazele }) => ({
        elle: { ...elle, [kod]: { ...elle[kod], [taraf]: metin } },
        tazele: { ...tazele, [kod]: false },
      })),
    tazeleIsaretle: (kod: Kod, on: boolean) => edit(({ tazele }) => ({ tazele: { ...tazele, [kod]: on } })),
    elleKaldir: (kod: Kod) =>
      edit(({ elle, tazele }) => ({
        elle: { ...elle, [kod]: elleGirdisi() },
        tazele: { ...tazele, [kod]: false },
      })),
    satiriGuncelle: (kod: Kod) => edit((taslak, { kayit }) => taslakTazele(taslak, kayit, [kod])),
    kayitlilaraDon: () => edit((_, { kayit }) => taslakKur(kayit)),
    sifirla: () =>
      edit(({ fark, yuv }, editing) => {
        const canli = kiptekiler(editing, 'canli');
        return {
          fark: { ...fark, ...kodlaraSuz(farkTaslagi(), canli) },
          yuv: { ...yuv, ...kodlaraSuz(yuvarlaTaslagi(), canli) },
        };
      }),

    async kaydet() {
      const { editing, writing } = store.get();
      if (!editing || writing || asking || kayitEngelli(editing)) return;
      const istek = kayitIstegi(editing);
      const { baslik, metin, uzak } = kayitSorusu(editing, istek);
      if (await agreed(baslik, metin, uzak)) await send(istek, editing.kayit);
    },

    kipSec(k: Kod, kip: DovizKipi) {
      const { editing } = store.get();
      if (!editing) return;
      if (satirDegistiMi(editing, k)) return onceKaydedin(uzunAd(k));
      const dolgu = kip === 'elle' ? yayinDoldurmaDegeri(editing.kayit.yayinda[k]) : null;
      set({ gecis: { k, kip, dolgu, elle: elleGirdisi(dolgu) } });
    },
    gecisYaz(taraf: Taraf, metin: string) {
      const { gecis } = store.get();
      if (gecis) set({ gecis: { ...gecis, elle: { ...gecis.elle, [taraf]: metin } } });
    },
    async kipGonder(gecis: KipGecisi) {
      const { editing, writing } = store.get();
      if (!editing || writing || asking) return;
      const { kur } = elleTaslakDegeri(gecis.elle);
      const uyari = uzakFiyatMetni(editing.kayit, [[gecis.k, kur]]);
      if (uyari === null || (await agreed('Fiyat doğru mu?', uyari, true))) await sendSwitch(gecis);
    },

    topluBaslat(hedef: DovizKipi) {
      const { editing } = store.get();
      if (!editing) return;
      const kodlar = topluPlan(hedef, editing.kayit).map(({ k }) => k);
      const degisen = kodlar.filter((k) => satirDegistiMi(editing, k));
      if (degisen.length > 0) onceKaydedin(kodlarYaz(degisen));
      else set({ toplu: hedef });
    },
    topluGonder: (hedef: DovizKipi) =>
      write('bulk', async () => {
        const { editing } = store.get();
        const shown = editing ? topluPlan(hedef, editing.kayit).map(({ k }) => k) : [];
        const run = await runBulk(token, hedef, shown).catch((error) =>
          bildir('Kaydedilemedi', `Hiçbir kurun biçimi değişmedi. ${hataMesaji(error)}`),
        );
        if (!run) return;
        const { kayit, sonuc, atlanan } = run;
        set({ toplu: null });
        kaydedildi(kayit, [...sonuc.gecen, ...sonuc.kalan.map(({ k }) => k)]);
        if (sonuc.belirsiz) set({ unclear: true });
        const { baslik, metin } = topluKipOzeti(hedef, sonuc, atlanan, kisaAd);
        bildir(baslik, metin || 'Değişecek kur yoktu.');
      }),
    /** Closes either dialog, unless its request is out. */
    vazgec() {
      if (!store.get().writing) set({ gecis: null, toplu: null });
    },
  };
}

export type Editor = ReturnType<typeof createEditor>;

/** What every part of the loaded card is given. */
export interface EditorProps {
  editor: Editor;
  editing: Editing;
  writing: Write | null;
  readOnly: boolean;
}
