import { Image, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { tlOkunan } from '@/core/text/spoken';
import { tied } from '@/core/text/tied';
import { fixed } from '@/core/theme';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { begeniEtiketi, type urunMetinleri } from './texts';

interface Props {
  urun: VitrinUrunu;
  metinler: ReturnType<typeof urunMetinleri>;
  begendim: boolean;
  begeniSayisi: number;
  ac(): void;
  sor(): void;
  begen(): void;
  paylas(): void;
}

export function UrunKarti({ urun, metinler, begendim, begeniSayisi, ac, sor, begen, paylas }: Props) {
  const { colors } = useTheme();
  const { fiyat, fiyatTuru, agirlik } = metinler;
  const small = [styles.small, { backgroundColor: colors.appBg2 }];
  return (
    <View style={[styles.card, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      <Cover urun={urun} onPress={ac} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.name, { color: colors.ink }]}>
          {urun.name}
        </Text>
        {fiyat && (
          <Text
            aria-label={fiyatTuru ? `${tlOkunan(fiyat, String)}, ${fiyatTuru}` : undefined}
            style={[styles.price, { color: colors.goldDim }]}
          >
            {tied(fiyat)}
            {fiyatTuru && (
              // Torn in two it would say something else.
              <Text style={[styles.priceKind, { color: colors.inkFaint }]}>
                {`\u00a0· ${fiyatTuru.replace(' ', '\u00a0')}`}
              </Text>
            )}
          </Text>
        )}
        {agirlik && <Text style={[styles.note, { color: colors.inkDim }]}>⚖️ {agirlik}</Text>}
        {!!urun.description && (
          <Text numberOfLines={2} style={[styles.note, { color: colors.inkDim }]}>
            {urun.description}
          </Text>
        )}
      </View>
      <View style={styles.buttons}>
        <Button
          low
          oneLine
          look="outlined"
          label="💬 Bilgi Al"
          spoken={`${urun.name} için WhatsApp'tan bilgi al`}
          onPress={sor}
          style={{ borderColor: colors.accent }}
        />
        <View style={styles.row}>
          <Press
            spoken={begeniEtiketi(begendim, begeniSayisi)}
            aria-selected={begendim}
            onPress={begen}
            style={small}
          >
            <Text style={[styles.buttonText, { color: begendim ? fixed.heart : colors.inkDim }]}>
              {begendim ? '❤️' : '🤍'} {begeniSayisi}
            </Text>
          </Press>
          <Press spoken={`${urun.name} ürününü paylaş`} onPress={paylas} style={small}>
            <Text style={[styles.buttonText, { color: colors.inkDim }]}>↗️</Text>
          </Press>
        </View>
      </View>
    </View>
  );
}

function Cover({ urun, onPress }: { urun: VitrinUrunu; onPress(): void }) {
  const photos = urunFotolari(urun);
  if (photos.length === 0) {
    return (
      <View aria-hidden style={styles.cover}>
        <Text allowFontScaling={false} style={styles.ring}>
          💍
        </Text>
      </View>
    );
  }
  return (
    <Press
      spoken={`${urun.name}, ${photos.length > 1 ? `${photos.length} fotoğrafı` : 'fotoğrafı'} aç`}
      onPress={onPress}
      style={styles.cover}
    >
      <Image source={{ uri: gorsel(photos[0], 500) }} style={StyleSheet.absoluteFill} />
      {photos.length > 1 && (
        <View style={styles.count}>
          <Icon name="images" size={11} color="#fff" />
          <Text style={styles.countText}>{photos.length}</Text>
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  // Two cards share what their row has left over; a last one alone stays as narrow.
  card: {
    width: '47.5%',
    flexGrow: 1,
    maxWidth: '48.7%',
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
  },
  cover: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#f3e5c3' },
  ring: { fontSize: 44 },
  count: {
    position: 'absolute',
    top: 8,
    right: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 999,
    paddingHorizontal: 7,
    paddingVertical: 3,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  countText: { fontSize: 11, fontWeight: '700', color: '#fff' },
  texts: { flexGrow: 1, gap: 3, padding: 10 },
  name: { fontSize: 13.5, fontWeight: '700' },
  price: { fontSize: 14, fontWeight: '800', fontVariant: ['tabular-nums'] },
  priceKind: { fontSize: 10, fontWeight: '400' },
  note: { fontSize: 11.5, lineHeight: 16 },
  buttons: { gap: 6, paddingHorizontal: 10, paddingBottom: 10 },
  row: { flexDirection: 'row', gap: 6 },
  small: { flex: 1, minHeight: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  buttonText: { fontSize: 12.5, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
