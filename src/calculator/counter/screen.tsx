import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { ikramAnahtariGorunur } from '@/core/bill/amounts';
import { ozetHesapla } from '@/core/bill/bill';
import { basariTitresimi } from '@/platform/haptics';
import { storage } from '@/platform/storage';
import { useApp } from '@/shell/state/use-app';
import { apart } from '@/ui/screen/apart';
import { useStore } from '@/ui/use-store';
import { BOS_HESAP, ikramAcikMi, ikramDegistir } from '../account/account';
import type { SakliAdisyon } from '../bills/record';
import { GunKarti } from '../book/day-card';
import { useBook } from '../book/use-book';
import { KART_ORANLARI_ANAHTAR } from '../constants';
import { makbuzDukkani } from '../receipt/shop';
import { AdisyonDetay } from '../sheets/saved-bill';
import { Body, type BodyHandle } from './body';
import { Entry } from './entry';
import { Lines } from './lines';
import { createMessages, MessageLine } from './message';
import { Products } from './products';
import { ResultBar } from './result-bar';
import { Editor, Receipt } from './sheets';
import { useAccount } from './use-account';
import { usePrices } from './use-prices';

/** The jeweler's counter calculator. Its open account lives as long as this screen, and is stored nowhere. */
export function HizliHesap() {
  const { jeweler } = useApp();
  const [hesap] = useState(() => createStore(BOS_HESAP));
  const [{ shown, uyariGoster }] = useState(createMessages);
  const [adisyon, showAdisyon] = useState<SakliAdisyon | null>(null);
  const body = useRef<BodyHandle>(null);
  const keypad = useRef<View>(null);
  const prices = usePrices();
  const book = useBook(hesap, uyariGoster);
  useEffect(() => quietly(storage.remove(KART_ORANLARI_ANAHTAR)), []);

  const { urunler, ikramListe, kurlarEski } = prices;
  const kalemler = useAccount(hesap, (each) => each.kalemler);
  const ikramAcik = useAccount(hesap, (each) => ikramAcikMi(each, ikramListe));
  const emptied = useAccount(hesap, (each) => each.emptied);
  const { saving } = useStore(book.state);
  const ozet = ozetHesapla(kalemler);
  const dukkan = makbuzDukkani(jeweler);
  const ekleyiGoster = () => body.current?.ekleyiGoster();
  const kaydet = () => book.adisyonKaydet(ikramAcik, dukkan);
  const hideAdisyon = () => showAdisyon(null);
  const turnTreats = () => {
    hesap.set((latest) => ikramDegistir(latest, ikramListe));
    ekleyiGoster();
    basariTitresimi();
  };
  return (
    <View style={styles.screen}>
      <ResultBar
        ozet={ozet}
        kalemSayisi={kalemler.length}
        ikramGorunur={ikramAnahtariGorunur(ikramListe, kalemler)}
        ikramAcik={ikramAcik}
        ikramDegistir={turnTreats}
        isletme={urunler.some(({ taban }) => taban === 'isletme')}
      />
      <Body ref={body} keypad={keypad} moved={emptied}>
        <Products hesap={hesap} urunler={urunler} kurlarEski={kurlarEski} ekleyiGoster={ekleyiGoster} />
        <Entry
          hesap={hesap}
          prices={prices}
          keypad={keypad}
          ekleyiGoster={ekleyiGoster}
          uyariGoster={uyariGoster}
        />
        <MessageLine shown={shown} />
        <View style={apart.stretch}>
          {kalemler.length > 0 && (
            <Lines
              hesap={hesap}
              kalemler={kalemler}
              ozet={ozet}
              ikramAcik={ikramAcik}
              saving={saving}
              kaydet={kaydet}
              tumunuSil={book.tumunuSil}
            />
          )}
          <GunKarti book={book} dukkanAd={dukkan?.name ?? null} show={showAdisyon} />
        </View>
      </Body>
      <Editor hesap={hesap} prices={prices} ikramAcik={ikramAcik} />
      <Receipt hesap={hesap} book={book} kalemler={kalemler} ozet={ozet} dukkan={dukkan} kaydet={kaydet} />
      {adisyon && (
        <AdisyonDetay
          adisyon={adisyon}
          kapat={hideAdisyon}
          sil={() => book.adisyonSilSor(adisyon, hideAdisyon)}
          jeweler={dukkan}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
