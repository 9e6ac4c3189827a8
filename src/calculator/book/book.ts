// One jeweler's bill book while the calculator is open. Nothing shows as saved or deleted before storage has said so.
import { quietly } from '@/core/base/async';
import { createStore, type Store } from '@/core/base/store';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { hapticSuccess } from '@/platform/haptics';
import { shareText } from '@/platform/one-share';
import { degerliEylem } from '@/shell/device/review-prompt';
import { type AcikHesap, hesabiBosalt, kaydedildi, makbuzAni } from '../account/account';
import { gunSonu } from '../bills/day-summary';
import { gunEksikOlabilir } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { adisyonSil, type Defter, deftereYaz, defteriAc, noIlerlet } from '../bills/store';
import type { MakbuzDukkani } from '../receipt/shop';
import { adisyonYazilari } from './texts';

export const SORUN = 'Bir sorun oluştu';

/** No review prompt opens over a receipt sheet that is still closing. */
const SHEET_CLOSING_MS = 700;

interface BookState {
  adisyonlar: readonly SakliAdisyon[];
  /** Null until storage has been read. */
  makbuzNo: number | null;
  reading: boolean;
  unreadable: boolean;
}

export function createBook(
  kuyumcu: number | null,
  hesap: Store<AcikHesap>,
  uyariGoster: (text: string) => void,
) {
  const state = createStore<BookState>({
    adisyonlar: [],
    makbuzNo: null,
    reading: true,
    unreadable: false,
  });
  const patch = (change: Partial<BookState>) => state.set((held) => ({ ...held, ...change }));
  const heldNo = () => state.get().makbuzNo ?? 1;
  const take = ({ adisyonlar, makbuzNo }: Defter) =>
    patch({ adisyonlar, makbuzNo: Math.max(makbuzNo, heldNo()), unreadable: false });

  async function ac() {
    patch({ reading: true });
    await defteriAc(kuyumcu).then(take, () => patch({ unreadable: state.get().makbuzNo === null }));
    patch({ reading: false });
  }

  async function adisyonKaydet(ikramAcik: boolean, jeweler: MakbuzDukkani | null) {
    const account = hesap.get();
    const { kalemler, makbuzAcik, saving } = account;
    if (saving) return;
    if (kalemler.length === 0) return uyariGoster('Önce hesaba kalem ekle');
    const dukkan = jeweler && { ad: jeweler.name, tel: jeweler.phone };
    const girdi = { kalemler, ikramAcik, dukkan, makbuzAn: makbuzAni(kalemler), now: Date.now() };
    hesap.set((latest) => ({ ...latest, saving: true }));
    const written = await deftereYaz(kuyumcu, girdi, heldNo()).catch(() => null);
    hesap.set((latest) => ({ ...latest, saving: false }));
    if (!written) return showAlert('Olmadı', YAZILAMADI);
    hesap.set((latest) => kaydedildi(latest, account));
    take(written);
    hapticSuccess();
    uyariGoster('Adisyon kaydedildi ✓');
    if (makbuzAcik) setTimeout(() => quietly(degerliEylem()), SHEET_CLOSING_MS);
    else quietly(degerliEylem());
  }

  function clear() {
    const { paylasildi } = hesap.get();
    hesap.set(hesabiBosalt);
    if (!paylasildi) return;
    // The screen moves on whatever storage does; the next save writes a number that could not be written now.
    const next = heldNo() + 1;
    patch({ makbuzNo: next });
    quietly(noIlerlet(kuyumcu, next).then(take));
  }

  return {
    state,
    ac,
    adisyonKaydet,

    paylasildi() {
      const paylasildi = state.get().makbuzNo !== null;
      hesap.set((latest) => ({ ...latest, paylasildi }));
      return true;
    },

    tumunuSil() {
      const count = hesap.get().kalemler.length;
      showAlert(
        'Hesap temizlensin mi?',
        `Hesaptaki ${count} kalemin tümü silinecek. Bu işlem geri alınamaz.`,
        [
          { text: 'Vazgeç', style: 'cancel' },
          { text: 'Tümünü sil', style: 'destructive', onPress: clear },
        ],
      );
    },

    adisyonSilSor(adisyon: SakliAdisyon, after?: () => void) {
      const remove = async () => {
        const left = await adisyonSil(kuyumcu, adisyon).catch(() => null);
        if (!left) return showAlert('Olmadı', YAZILAMADI);
        take(left);
        after?.();
      };
      showAlert('Adisyon silinsin mi?', adisyonYazilari(adisyon).soru, [
        { text: 'Vazgeç', style: 'cancel' },
        { text: 'Sil', style: 'destructive', onPress: remove },
      ]);
    },

    async gunSonuPaylas(gun: string, dukkan: string | null) {
      const { adisyonlar } = state.get();
      const ozet = gunSonu({ gun, adisyonlar, dukkan, eksikOlabilir: gunEksikOlabilir(adisyonlar, gun) });
      if (ozet.adisyonSayisi === 0) return uyariGoster('Bu gün için kayıtlı adisyon yok');
      await shareText(ozet.metin, 'Gün sonu özeti').catch(() => uyariGoster('Paylaşılamadı'));
    },
  };
}

export type Book = ReturnType<typeof createBook>;
