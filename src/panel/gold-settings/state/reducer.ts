// The one way in which the editing state changes.

import { BAG, isBindable } from '@/core/gold/products';
import { confirmationsWithdrawn, saved, statusCame, undone } from './answers';
import { sonrakiId } from './derived';
import {
  bind,
  loadRules,
  revertSelected,
  setRule,
  stepProduct,
  stepSelected,
  stepSpread,
  unbind,
} from './edits';
import { chooseStep, confirm, finish, move, pressKey } from './keypad/entry';
import { discard, KEYPAD_CLOSED, NO_ENTRY, take, takeIfValid } from './steps';
import { toparla } from './tidy';
import type { DuzenlemeDurumu, DuzenlemeEylemi } from './types';

export const duzenle = (st: DuzenlemeDurumu, action: DuzenlemeEylemi): DuzenlemeDurumu =>
  toparla(apply(st, action));

function apply(st: DuzenlemeDurumu, action: DuzenlemeEylemi): DuzenlemeDurumu {
  switch (action.tur) {
    // The keypad
    case 'sayfaAc':
      return {
        ...st,
        ...KEYPAD_CLOSED,
        sayfa: true,
        secili: action.id,
        alan: action.alan ?? 'alis',
        vazgecSor: false,
      };
    case 'sayfaKapat':
      return { ...st, ...KEYPAD_CLOSED };
    case 'urunSec':
      return move(st, (next) => ({ ...next, secili: action.id }));
    case 'sekmeSec':
      return move(st, (next) => ({ ...next, alan: action.alan }));
    case 'sonraki':
      return move(st, (next) => ({ ...next, secili: sonrakiId(next) }));
    case 'kaynagaGit':
      return isBindable(st.secili) ? apply(st, { tur: 'urunSec', id: BAG[st.secili].kaynak }) : st;
    case 'ayrintiAc':
      return move(st, (next) => ({ ...next, tabaka: 'ayrinti' }));
    case 'ayrintiKapat':
      return { ...st, tabaka: null };
    case 'tus':
      return pressKey(st, action.k);
    case 'tamam':
      return finish(st);
    case 'uyariOnay':
      return confirm(st);
    case 'adimSecenek':
      return chooseStep(st, action.v);
    case 'duzelt':
      return { ...st, ...NO_ENTRY };
    case 'adimla':
      return move(st, (next) => stepSelected(next, action.yon));
    case 'yuvarlaSec':
      return move(st, (next) => setRule(next, { adim: action.a }));
    case 'tabanSec':
      return setRule(st, { taban: action.t });
    case 'urunuGeriAl':
      return revertSelected(st);

    // The cards
    case 'kaynakSec':
      return takeIfValid(st, { ...st.taslak, kaynakAdim: action.a });
    case 'adimAt':
      return stepProduct(st, action.id, action.yon);
    case 'ayir':
      return unbind(st, action.id);
    case 'bagla':
      return bind(st, action.id);
    case 'sabitAcKapa':
      return { ...st, sabitAcik: !st.sabitAcik };
    case 'sabitDegis':
      return stepSpread(st, action.k, action.yon);
    case 'notDegisti':
      return take(st, { ...st.taslak, not14: action.metin ?? '' });
    case 'taslagaAl':
      return loadRules(st, action.kural);

    // The bar and the review
    case 'vazgec':
      return { ...st, vazgecSor: true };
    case 'vazgecIptal':
      return { ...st, vazgecSor: false };
    case 'vazgecOnay':
      return discard(st);
    case 'bildirimKapat':
      return { ...st, bildirim: null };
    case 'gozdenAc':
      return { ...st, gozden: true, vazgecSor: false, kayitHata: null, gunlukSinir: null };
    case 'gozdenKapat':
      return { ...st, gozden: false, serit: null, kayitHata: null, gunlukSinir: null };
    case 'hamGuncelle': {
      const kaynakHam = action.kaynakHam ?? st.canliKaynakHam;
      // New pairs even for the same numbers: the server's verdict is wiped here, and a new pair has it asked again.
      return {
        ...st,
        ham: { ...action.ham },
        hamZamani: action.zaman ?? st.canliHamZamani,
        kaynakHam: kaynakHam && { ...kaynakHam },
        denetim: 'yok',
        gunlukSinir: null,
        kayitHata: null,
      };
    }

    // The server
    case 'durumGeldi':
      return statusCame(st, action);
    case 'gonderim':
      return { ...st, gonderiliyor: action.acik };
    case 'kaydetBasarili':
      return saved(st, action.kural, action.surum, action.bildirim);
    case 'bildirimDuzelt':
      return st.bildirim?.metin === action.eski
        ? { ...st, bildirim: { ...st.bildirim, metin: action.metin } }
        : st;
    case 'geriAlBasarili':
      return undone(st, action.kural, action.surum);
    case 'kayitHatasi':
      return { ...st, kayitHata: { metin: action.metin }, gonderiliyor: false };
    case 'onayIptal':
      return confirmationsWithdrawn(st, action.urunler);
    case 'denetim': {
      const judgedAnew = action.gunluk !== undefined || action.durum === 'bekliyor';
      return {
        ...st,
        denetim: action.durum,
        gunlukSinir: judgedAnew ? action.gunluk || null : st.gunlukSinir,
      };
    }
    case 'serit':
      return { ...st, serit: action.metin };
    default:
      return st;
  }
}
