import { StyleSheet, Text, View } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { netYazisi } from '@/core/bill/receipt';
import type { HesapOzeti } from '@/core/bill/types';
import { tied } from '@/core/text/tied';
import { fixed, serif } from '@/core/theme';
import { Card } from '@/ui/card';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { hesapOkunan } from '../numbers';
import { Amount, Satir } from './pieces';
import { hasYazisi, type IsletmeDurumu, kazancEtiketi } from './texts';

interface Props {
  ozet: HesapOzeti;
  satilanTurler: readonly string[];
  elleIkramsiz: number;
}

export function ToplamKarti({ ozet, satilanTurler, elleIkramsiz }: Props) {
  const { colors } = useTheme();
  const { satisToplam, alisToplam, nakitAlinan, nakitVerilen, ikramToplam, ikramliKalem } = ozet;
  const net = Math.abs(ozet.net);
  return (
    <Card style={styles.card}>
      <View style={styles.rows}>
        {satisToplam > 0 && (
          <Satir
            sol="Satış toplamı"
            alt={satilanTurler.length > 0 ? `satılan ${satilanTurler.join(' + ')}` : undefined}
            sag={hesapTL(satisToplam)}
          />
        )}
        {alisToplam > 0 && (
          <Satir
            sol="Alış (bozdurma) toplamı"
            alt="müşteriden alınan · düşülür"
            sag={`−${hesapTL(alisToplam)}`}
            renk={colors.goldDim}
          />
        )}
        {(ikramliKalem > 0 || Math.abs(ikramToplam) >= 0.005) && (
          <Satir
            sol="İkram toplamı"
            alt={`${ikramliKalem > 0 ? `${ikramliKalem} kalemde · ` : ''}müşteri lehine · fiyatlara dahil`}
            sag={hesapTL(ikramToplam)}
            renk={colors.goldDim}
          />
        )}
        {nakitAlinan > 0 && (
          <Satir
            sol="Alınan ödeme"
            alt="nakit / kart / havale · düşülür"
            sag={`−${hesapTL(nakitAlinan)}`}
            renk={colors.goldDim}
          />
        )}
        {nakitVerilen > 0 && (
          <Satir sol="Müşteriye verilen" alt="ödeme · eklenir" sag={hesapTL(nakitVerilen)} />
        )}
        {elleIkramsiz > 0 && (
          <Text style={[styles.note, { color: colors.inkDim }]}>
            {`${elleIkramsiz} kalemin birim fiyatı elle yazıldığı için ikram uygulanmadı.`}
          </Text>
        )}
      </View>
      <View accessible aria-label={`${netYazisi(ozet)}: ${hesapOkunan(net)}`} style={styles.band}>
        <Text style={styles.bandLabel}>{netYazisi(ozet)}</Text>
        <Amount style={styles.net}>{hesapTL(net)}</Amount>
      </View>
    </Card>
  );
}

/** Pure gold and gain: for the jeweler's eyes alone. */
export function YalnizSenKarti({ ozet, isletme = 'yok' }: { ozet: HesapOzeti; isletme?: IsletmeDurumu }) {
  const { colors } = useTheme();
  const has = hasYazisi(ozet);
  const { kazanc } = ozet;
  if (has === null && kazanc === null) return null;
  const text = [styles.privateText, { color: colors.inkDim }];
  return (
    <Card style={[styles.private, { backgroundColor: colors.appBg2 }]}>
      <Caption role="heading" tone="goldDim">
        YALNIZ SEN GÖRÜRSÜN
      </Caption>
      {has !== null && <Text style={text}>{tied(has)}</Text>}
      {kazanc !== null && (
        <Text style={text}>
          {`${kazancEtiketi(ozet, isletme)} `}
          <Text style={[styles.gain, { color: kazanc >= 0 ? colors.up : colors.down }]}>
            {`${kazanc >= 0 ? '+' : '−'}${hesapTL(Math.abs(kazanc))}`}
          </Text>
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  rows: { paddingHorizontal: 12 },
  note: { fontSize: 11.5, paddingVertical: 8 },
  band: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, backgroundColor: fixed.bordo },
  bandLabel: { flex: 1, color: fixed.creamDim, fontSize: 13, fontWeight: '700' },
  net: { color: fixed.goldBright, fontFamily: serif, fontSize: 24 },
  private: { borderStyle: 'dashed', padding: 12, gap: 5 },
  privateText: { fontSize: 12.5, lineHeight: 18 },
  gain: { fontWeight: '800', fontVariant: ['tabular-nums'] },
});
