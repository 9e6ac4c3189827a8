import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { quietly } from '@/core/base/async';
import { unfinished } from '@/core/base/unfinished';
import { ikramAnahtariGorunur } from '@/core/bill/amounts';
import { ozetHesapla } from '@/core/bill/bill';
import { accountId } from '@/core/session/token';
import { fixed } from '@/core/theme';
import { hapticSuccess } from '@/platform/haptics';
import { storage } from '@/platform/storage';
import { useApp } from '@/shell/state/use-app';
import { apart } from '@/ui/screen/apart';
import { ikramAcikMi, ikramDegistir } from '../account/account';
import { KEPT_MS } from '../account/kept-account';
import { acikHesap } from '../account/open-account';
import type { SakliAdisyon } from '../bills/record';
import { GunKarti } from '../book/day-card';
import { useBook } from '../book/use-book';
import { KART_ORANLARI_ANAHTAR } from '../constants';
import { makbuzDukkani } from '../receipt/shop';
import { AdisyonDetay } from '../sheets/saved-bill';
import { Body, type BodyHandle, SIDE_SPACE } from './body';
import { Entry } from './entry';
import { Lines } from './lines';
import { createMessages, MessageAtFoot, MessageLine } from './message';
import { Editor, Receipt } from './open-sheets';
import { Products } from './products';
import { PriceNotes, ResultBar } from './result-bar';
import { useAccount } from './use-account';
import { usePrices } from './use-prices';
import { useRoom } from './use-room';

/** The jeweler's counter calculator. */
export function HizliHesap({ owner }: { owner: string }) {
  const { jeweler, jewelerToken, vekil, yayin } = useApp();
  // What the chamber enters in a shop's place stays in memory.
  const [hesap] = useState(() => acikHesap(owner, vekil === null ? accountId(jewelerToken) : null));
  const [{ shown, uyariGoster }] = useState(createMessages);
  const [adisyon, showAdisyon] = useState<SakliAdisyon | null>(null);
  const { measure, notesFit, low } = useRoom();
  const body = useRef<BodyHandle>(null);
  const keypad = useRef<ViewInstance>(null);
  const kalemler = useAccount(hesap, (each) => each.kalemler);
  const prices = usePrices(useAccount(hesap, (each) => each.ikramListe));
  const book = useBook(hesap, uyariGoster);
  useEffect(() => quietly(storage.remove(KART_ORANLARI_ANAHTAR)), []);

  const { urunler, ikramListe, kurlarEski } = prices;
  const ikramAcik = useAccount(hesap, (each) => ikramAcikMi(each, ikramListe));
  // A forgotten bill must not keep every update away.
  useEffect(() => (kalemler.length > 0 ? unfinished(KEPT_MS) : undefined), [kalemler]);
  const emptied = useAccount(hesap, (each) => each.emptied);
  const ozet = ozetHesapla(kalemler);
  const dukkan = makbuzDukkani(jeweler);
  const ekleyiGoster = () => body.current?.ekleyiGoster();
  const kaydet = () => book.adisyonKaydet(ikramAcik, dukkan);
  const hideAdisyon = () => showAdisyon(null);
  const turnTreats = () => {
    hesap.set((latest) => ikramDegistir(latest, ikramListe));
    ekleyiGoster();
    hapticSuccess();
  };
  const notes = (
    <PriceNotes
      onLayout={measure('notes')}
      ozet={ozet}
      ikramAcik={ikramAcik}
      isletme={urunler.some(({ taban }) => taban)}
    />
  );
  return (
    <View onLayout={measure('screen')} style={styles.screen}>
      <ResultBar
        ozet={ozet}
        kalemSayisi={kalemler.length}
        ikramGorunur={ikramAnahtariGorunur(ikramListe, kalemler)}
        ikramAcik={ikramAcik}
        ikramDegistir={turnTreats}
        onLayout={measure('result')}
      >
        {notesFit && notes}
      </ResultBar>
      <Body ref={body} keypad={keypad} moved={emptied}>
        {/* Where the keypad needs the room, the notes scroll away. */}
        {!notesFit && (ikramAcik || yayin.durum !== 'acik') && <View style={styles.notes}>{notes}</View>}
        <Products hesap={hesap} urunler={urunler} kurlarEski={kurlarEski} ekleyiGoster={ekleyiGoster} />
        <Entry
          hesap={hesap}
          prices={prices}
          keypad={keypad}
          low={low}
          ekleyiGoster={ekleyiGoster}
          uyariGoster={uyariGoster}
          onLayout={measure('entry')}
        />
        <MessageLine shown={shown} body={body} />
        <View style={apart.stretch}>
          {kalemler.length > 0 && (
            <Lines
              hesap={hesap}
              urunler={urunler}
              kalemler={kalemler}
              ozet={ozet}
              ikramAcik={ikramAcik}
              kaydet={kaydet}
              tumunuSil={book.tumunuSil}
            />
          )}
          <GunKarti book={book} dukkanAd={dukkan?.name ?? null} show={showAdisyon} />
        </View>
      </Body>
      <MessageAtFoot shown={shown} />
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

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notes: {
    marginHorizontal: -SIDE_SPACE,
    marginTop: -6,
    marginBottom: 6,
    paddingHorizontal: 16,
    paddingBottom: 8,
    backgroundColor: fixed.bordo2,
  },
});
