import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { RetryButton } from '@/ui/controls/retry-button';
import { FittingText } from '@/ui/text/fitting-text';
import { useStore } from '@/ui/use-store';
import { useToday } from '@/ui/use-today';
import { gunGruplari, isoGun } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { Caption } from '../cards/pieces';
import { Button, ButtonRow } from '../controls/buttons';
import { hesapOkunan } from '../texts';
import { type Book, SORUN } from './book';
import { Gecmis } from './history';

interface Props {
  book: Book;
  dukkanAd: string | null;
  show(adisyon: SakliAdisyon): void;
}

export function GunKarti({ book, dukkanAd, show }: Props) {
  const { colors } = useApp();
  const { adisyonlar, unreadable, reading } = useStore(book.state);
  const today = useToday();
  const [expanded, setExpanded] = useState(false);
  const card = [styles.card, { backgroundColor: colors.card, borderColor: colors.hair }];
  if (unreadable) {
    return (
      <View style={card}>
        <Text role="alert" style={[styles.failure, { color: colors.down }]}>
          {SORUN}
        </Text>
        <RetryButton busy={reading} onPress={book.ac} />
      </View>
    );
  }
  if (adisyonlar.length === 0) return null;
  const groups = gunGruplari(adisyonlar);
  const bugun = groups.find(({ gun }) => gun === isoGun(today));
  const ciro = bugun?.ciro ?? 0;
  const count = bugun && `${bugun.adisyonlar.length} adisyon`;
  const share = (gun: string) => book.gunSonuPaylas(gun, dukkanAd);
  return (
    <View style={card}>
      <Pressable
        role="button"
        aria-label={`Bugünkü ciron: ${hesapOkunan(ciro)}, ${count ?? 'bugün kayıt yok'}`}
        aria-expanded={expanded}
        accessibilityHint={expanded ? 'Geçmişi gizler' : 'Kayıtlı adisyonları gösterir'}
        onPress={() => setExpanded(!expanded)}
        style={styles.head}
      >
        <View style={styles.today}>
          <Caption header={false}>BUGÜNKÜ CİRON</Caption>
          <FittingText style={[styles.turnover, { color: colors.num }]}>{hesapTL(ciro)}</FittingText>
          <Text style={[styles.count, { color: colors.inkDim }]}>{count ?? 'Bugün kayıt yok'}</Text>
        </View>
        <Text style={[styles.toggle, { color: colors.accent }]}>{expanded ? 'Gizle' : 'Geçmiş ▾'}</Text>
      </Pressable>
      {bugun && (
        <ButtonRow>
          <Button
            label="↗ Gün sonu özetini paylaş"
            spoken="Bugünün gün sonu özetini paylaş"
            hint="Tarih, adisyon sayısı, toplam satış ve alış ile kalem dökümünü metin olarak paylaşır"
            look={{ ground: colors.appBg2, ink: colors.accent, edge: colors.hair }}
            onPress={() => share(bugun.gun)}
          />
        </ButtonRow>
      )}
      {expanded && (
        <Gecmis groups={groups} today={today} share={share} show={show} remove={book.adisyonSilSor} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 14, borderWidth: 1, borderRadius: 14, padding: 12, gap: 10 },
  failure: { fontSize: 14, fontWeight: '600', textAlign: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  today: { flex: 1, gap: 2 },
  turnover: { fontFamily: serif, fontSize: 27, fontWeight: '700', fontVariant: ['tabular-nums'] },
  count: { fontSize: 12.5 },
  toggle: { fontSize: 13, fontWeight: '700' },
});
