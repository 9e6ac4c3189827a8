import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { serif } from '@/core/theme';
import { paylasiliyor } from '@/platform/one-share';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { RetryButton } from '@/ui/controls/retry-button';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { useToday } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { gunGruplari, isoGun } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { hesapOkunan } from '../numbers';
import { type Book, SORUN } from './book';
import { Gecmis } from './history';

interface Props {
  book: Book;
  dukkanAd: string | null;
  show(adisyon: SakliAdisyon): void;
}

export function GunKarti({ book, dukkanAd, show }: Props) {
  const { colors } = useTheme();
  const { adisyonlar, unreadable, reading } = useStore(book.state);
  const sharing = useStore(paylasiliyor);
  const today = useToday();
  const [expanded, setExpanded] = useState(false);
  if (unreadable) {
    return (
      <Card style={styles.card}>
        <Text role="alert" style={[styles.failure, { color: colors.down }]}>
          {SORUN}
        </Text>
        <RetryButton busy={reading} onPress={book.ac} />
      </Card>
    );
  }
  if (adisyonlar.length === 0) return null;
  const groups = gunGruplari(adisyonlar);
  const bugun = groups.find(({ gun }) => gun === isoGun(today));
  const ciro = bugun?.ciro ?? 0;
  const count = bugun && `${bugun.adisyonlar.length} adisyon`;
  const share = (gun: string) => book.gunSonuPaylas(gun, dukkanAd);
  return (
    <Card style={styles.card}>
      <Press
        spoken={`Bugünkü ciron: ${hesapOkunan(ciro)}, ${count ?? 'bugün kayıt yok'}`}
        aria-expanded={expanded}
        hint={expanded ? 'Geçmişi gizler' : 'Kayıtlı adisyonları gösterir'}
        onPress={() => setExpanded(!expanded)}
        style={styles.head}
      >
        <View style={styles.today}>
          <Caption tone="goldDim">BUGÜNKÜ CİRON</Caption>
          <FittingText style={[styles.turnover, { color: colors.num }]}>{hesapTL(ciro)}</FittingText>
          <Text style={[styles.count, { color: colors.inkDim }]}>{count ?? 'Bugün kayıt yok'}</Text>
        </View>
        <Text style={[styles.toggle, { color: colors.accent }]}>{expanded ? 'Gizle' : 'Geçmiş ▾'}</Text>
      </Press>
      {bugun && (
        <Button
          oneLine
          label="↗ Gün sonu özetini paylaş"
          spoken="Bugünün gün sonu özetini paylaş"
          hint="Tarih, adisyon sayısı, toplam satış ve alış ile kalem dökümünü metin olarak paylaşır"
          look="outlined"
          busy={sharing}
          onPress={() => share(bugun.gun)}
        />
      )}
      {expanded && (
        <Gecmis
          groups={groups}
          sharing={sharing}
          today={today}
          share={share}
          show={show}
          remove={book.adisyonSilSor}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 14 },
  failure: { fontSize: 14, fontWeight: '600', textAlign: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  today: { flex: 1, gap: 2 },
  turnover: { fontFamily: serif, fontSize: 27, fontWeight: '700', fontVariant: ['tabular-nums'] },
  count: { fontSize: 12.5 },
  toggle: { fontSize: 13, fontWeight: '700' },
});
