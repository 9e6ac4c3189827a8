import type { ComponentType, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { haftalikCoz, saatSatirlari } from '@/core/hours/week';
import type { RehberKuyumcusu } from '@/core/members/types';
import { UYGULAMA_ADI } from '@/core/settings';
import { bashar } from '@/core/text/initials';
import { telBicimle, telVarMi } from '@/core/text/phone';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { FittingYazi, KART_W, Yazi } from '@/ui/picture/text';
import { usePicture } from '@/ui/picture/use-picture';
import { type IconProps, IkPin, IkSaat, IkTel } from '../store/icons';

interface Props {
  shop: RehberKuyumcusu;
  /** The logo has come, or has failed to. */
  logoYuklendi(): void;
}

export function ProfilKarti({ shop, logoYuklendi }: Props) {
  const premium = shop.tier === 'premium';
  const { uri, onError } = usePicture(gorsel(shop.logo, 300));
  const saatler = saatSatirlari(haftalikCoz(shop.hours, shop.workHours, shop.closedDays));
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.frame, premium && { borderColor: fixed.goldBright }]}>
          {uri ? (
            // Android fades a picture in, and the capture would catch it half drawn.
            <Image
              key={uri}
              source={{ uri }}
              fadeDuration={0}
              onError={onError}
              onLoadEnd={logoYuklendi}
              style={styles.logo}
            />
          ) : (
            <View style={[styles.logo, styles.centred]}>
              <Yazi style={styles.initials}>{bashar(shop.name)}</Yazi>
            </View>
          )}
        </View>
        <FittingYazi
          numberOfLines={2}
          minScale={0.7}
          style={[styles.name, shop.name.length > LONG_NAME && styles.longName]}
        >
          {shop.name}
        </FittingYazi>
        <View style={[styles.badge, premium && styles.premiumBadge]}>
          <Yazi style={[styles.badgeText, premium && { color: fixed.bordo }]}>
            {premium ? '★ PREMIUM' : 'ÜYE'}
          </Yazi>
        </View>
      </View>

      <View style={styles.body}>
        <Satir Ikon={IkPin} label="Adres">
          <Yazi style={styles.value}>{shop.semt ? `${shop.semt}\nTolvaz` : 'Tolvaz'}</Yazi>
        </Satir>
        {telVarMi(shop.tel) && (
          <Satir Ikon={IkTel} label="Telefon">
            <Yazi style={[styles.value, styles.phone]}>{telBicimle(shop.tel)}</Yazi>
          </Satir>
        )}
        {saatler.length > 0 && (
          <Satir Ikon={IkSaat} label="Çalışma saatleri">
            {saatler.map(({ gunler, saat, kapali }) => (
              <View key={gunler} style={styles.hoursLine}>
                <Yazi style={styles.value}>{gunler}</Yazi>
                <Yazi style={[styles.value, styles.hours, kapali && styles.closed]}>{saat}</Yazi>
              </View>
            ))}
          </Satir>
        )}
      </View>

      <View style={styles.foot}>
        <View style={styles.rule} />
        <Yazi style={styles.brand}>{trBuyuk(UYGULAMA_ADI)}</Yazi>
        <Yazi style={styles.tagline}>uygulamasında kayıtlı kuyumcu</Yazi>
      </View>
    </View>
  );
}

function Satir({
  Ikon,
  label,
  children,
}: {
  Ikon: ComponentType<IconProps>;
  label: string;
  children: ReactNode;
}) {
  return (
    <View style={styles.row}>
      <View style={[styles.icon, styles.centred]}>
        <Ikon color={fixed.bordo} size={18} />
      </View>
      <View style={styles.rowTexts}>
        <Yazi style={styles.label}>{trBuyuk(label)}</Yazi>
        {children}
      </View>
    </View>
  );
}

/** More letters than one line holds. */
const LONG_NAME = 21;
const GREY = '#8a7f75';

const styles = StyleSheet.create({
  card: { width: KART_W, backgroundColor: '#fbf8f3' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  head: {
    backgroundColor: fixed.bordo,
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 28,
    paddingTop: 36,
    paddingBottom: 28,
  },
  frame: {
    width: 104,
    height: 104,
    borderRadius: 52,
    borderWidth: 3,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: '#fff',
  },
  logo: { width: 98, height: 98, borderRadius: 49 },
  initials: { fontFamily: 'KartSerif', fontSize: 40, color: fixed.bordo },
  name: { alignSelf: 'stretch', fontFamily: 'KartSerif', fontSize: 34, color: '#fff', textAlign: 'center' },
  longName: { fontSize: 27 },
  badge: { borderRadius: 14, borderWidth: 1, borderColor: '#fff', paddingHorizontal: 14, paddingVertical: 5 },
  premiumBadge: { backgroundColor: fixed.goldBright, borderColor: fixed.goldBright },
  badgeText: { fontSize: 11, fontWeight: '800', letterSpacing: 2, color: '#fff' },
  body: { gap: 20, paddingHorizontal: 32, paddingTop: 28 },
  row: { flexDirection: 'row', gap: 14 },
  icon: { width: 36, height: 36, borderRadius: 18, backgroundColor: '#f1e7d6' },
  rowTexts: { flex: 1, gap: 4 },
  label: { fontSize: 10.5, fontWeight: '700', letterSpacing: 1.6, color: GREY },
  value: { fontSize: 16, fontWeight: '600', color: '#1b1a1a' },
  phone: { fontSize: 22, fontWeight: '800', fontVariant: ['tabular-nums'] },
  hoursLine: { flexDirection: 'row', justifyContent: 'space-between' },
  hours: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  closed: { color: '#9a8f86' },
  foot: { alignItems: 'center', gap: 4, paddingTop: 30, paddingBottom: 26 },
  rule: { width: 40, height: 2, backgroundColor: fixed.gold, marginBottom: 10 },
  brand: { fontFamily: 'KartCinzel', fontSize: 13, letterSpacing: 2.4, color: fixed.bordo },
  tagline: { fontSize: 12, color: GREY },
});
