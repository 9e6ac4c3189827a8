// The two sheets of the open account.
import { hesapTL } from '@/core/bill/amounts';
import { makbuzBasligi, makbuzMetni } from '@/core/bill/receipt';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { PAYLASIM_IMZA } from '@/core/settings';
import { hapticAdd, hapticWarning } from '@/platform/haptics';
import { useStore } from '@/ui/use-store';
import {
  duzenle,
  type Fiyatlar,
  kalemiDegistir,
  kalemiSil,
  makbuzAni,
  makbuzuKapat,
} from '../account/account';
import type { Book } from '../book/book';
import { tarihSaat } from '../numbers';
import type { MakbuzDukkani } from '../receipt/shop';
import { KalemDuzenleSayfasi } from '../sheets/line-editor';
import { MakbuzModal } from '../sheets/receipt';
import { type Account, useAccount } from './use-account';

export function Editor({
  hesap,
  prices,
  ikramAcik,
}: {
  hesap: Account;
  prices: Fiyatlar;
  ikramAcik: boolean;
}) {
  const kalem = useAccount(hesap, ({ kalemler, duzenlenen }) => kalemler.find(({ id }) => id === duzenlenen));
  if (!kalem) return null;
  return (
    <KalemDuzenleSayfasi
      key={kalem.id}
      kalem={kalem}
      kapat={() => hesap.set((latest) => duzenle(latest, null))}
      kaydet={(yeni) => {
        hesap.set((latest) => kalemiDegistir(latest, yeni));
        hapticAdd();
      }}
      sil={(id) => {
        hesap.set((latest) => kalemiSil(latest, id));
        hapticWarning();
      }}
      urunBul={(code) => prices.urunler.find((urun) => urun.code === code) ?? null}
      ikramAcik={ikramAcik}
      ikramListe={prices.ikramListe}
    />
  );
}

interface ReceiptProps {
  hesap: Account;
  book: Book;
  kalemler: readonly HesapKalemi[];
  ozet: HesapOzeti;
  dukkan: MakbuzDukkani | null;
  kaydet(): void;
}

export function Receipt({ hesap, book, kalemler, ozet, dukkan, kaydet }: ReceiptProps) {
  const acik = useAccount(hesap, (each) => each.makbuzAcik);
  const saving = useAccount(hesap, (each) => each.saving);
  const { makbuzNo } = useStore(book.state);
  const zaman = makbuzAni(kalemler);
  const baslik = makbuzBasligi(dukkan?.name, makbuzNo);
  return (
    <MakbuzModal
      acik={acik}
      kapat={() => hesap.set(makbuzuKapat)}
      kalemler={kalemler}
      no={makbuzNo}
      zaman={zaman}
      ozet={ozet}
      kalemSayisi={kalemler.length}
      metin={() =>
        makbuzMetni({
          kalemler,
          tl: hesapTL,
          baslik,
          zaman: tarihSaat(zaman ?? Date.now()),
          imza: PAYLASIM_IMZA,
        })
      }
      paylasildi={book.paylasildi}
      kaydet={kaydet}
      saving={saving}
      jeweler={dukkan}
    />
  );
}
