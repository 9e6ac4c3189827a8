// What the tool reads: its status and its history.

import { wholeNumber } from '@/core/base/readers';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import type { RuleBook } from '../gold/book';
import { PriceSource } from '../gold/source';
import type { Call } from '../http/call';
import { iso, refuse } from '../http/reply';
import { Prices } from '../prices/prices';
import { GoldRules } from './rules';

const storedRules = ({ kural, damage }: RuleBook) =>
  kural && damage === 'okunmaz'
    ? { surum: 3, urunler: Object.values(kural.u), guncelleme: kural.guncelleme }
    : kural;

function hasView({ mod, has, manual }: PriceSource) {
  const typed = mod === 'manuel' ? manual : null;
  return {
    ham: typed?.ham ?? has.ham,
    hamZamani: iso(typed?.at ?? (has.ham ? has.at : null)),
    hamTaze: typed !== null || has.isFresh,
    hamEsikli: has.hamEsikli,
    esikOrani: has.esikOrani,
    manuel: manual && { hasAlis: manual.ham.alis, hasSatis: manual.ham.satis },
  };
}

function chamberListView({ chamberList: { table, at, isArriving }, has }: PriceSource, now: number) {
  return {
    var: isArriving,
    ...(isArriving && { liste: table, listeHam: has.ham, listeHamEsikli: has.hamEsikli }),
    yasSn: Math.round((now - at) / 1000),
    cekildi: iso(at),
  };
}

export function statusView({ use, now }: Call): AltinAyarDurumu {
  const { book, migration, mayMigrate, sonEsitleme } = use(GoldRules);
  const source = use(PriceSource);
  const isStopped = use(Prices).board.publication.durum === 'durduruldu';
  return {
    kural: storedRules(book),
    _surum: book.surum,
    kuralHatasi:
      book.kural && book.damage === 'gecersiz' ? 'Çeyrek milyemi sınırların dışında' : source.ruleFault,
    mod: source.mod,
    piyasaAcik: source.piyasaAcik,
    sonEsitleme: iso(sonEsitleme),
    kaynak: hasView(source),
    oda: chamberListView(source, now()),
    gecis: { ...migration, zaman: iso(migration.zaman) },
    izin: { gecis: mayMigrate },
    ...(isStopped && {
      yayinDurdu: { metin: 'Fiyat yayını durduruldu; müşteri yeni fiyatları yayın açılınca görür.' },
    }),
    yayinda: { tablo: source.onAir },
  };
}

export function historyView({ use, query }: Call) {
  const { book } = use(GoldRules);
  const limit = wholeNumber(Number(query.get('limit') ?? 30), 1, 100) ?? 30;
  const cursor = query.get('once');
  const start = cursor ? book.records.findIndex(({ id }) => id === cursor) + 1 : 0;
  if (cursor && start === 0) refuse(404, 'Kayıt bulunamadı; geçmişi yeniden açın.', 'KAYIT_YOK');
  const older = book.records.slice(start).filter(({ tur }) => tur !== 'oto' || query.get('tum') === '1');
  const kayitlar = older.slice(0, limit).map((record) => {
    const obstacle = book.undoObstacle(record);
    return {
      ...record,
      zaman: iso(record.zaman),
      kim: { ad: record.kim.ad, tur: record.kim.tur },
      geriAlinabilir: obstacle === null,
      ...(record.tur === 'elle' && obstacle && { geriAlKapali: obstacle }),
    };
  });
  return { kayitlar, dahaVar: older.length > limit };
}
