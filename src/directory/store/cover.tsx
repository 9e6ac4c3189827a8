import { router } from 'expo-router';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { takipciSayisi } from '@/core/members/directory-order';
import type { RehberKuyumcusu } from '@/core/members/types';
import { basHarfler } from '@/core/text/initials';
import { fixed, serif } from '@/core/theme';
import { HikayeHalkasi, halkaIcCap } from '@/stories/ring';
import { Icon, type IconName } from '@/ui/icon';
import { EN_AZ_TAKIPCI } from '../follows/counts';
import { useTakipciSayilari, useTakipler } from '../follows/use-follows';
import { useHikayeliKuyumcular } from '../rings/use-rings';

const BORDERS = {
  premium: { borderColor: fixed.gold, borderWidth: 2 },
  standart: { borderColor: fixed.starSilver, borderWidth: 1 },
  yok: { borderColor: 'rgba(221,210,198,0.6)', borderWidth: 1 },
};
const RING = 60;

interface Props {
  shop: RehberKuyumcusu;
  kendiMagazam: boolean;
  paylas(): void;
}

export function Kapak({ shop, kendiMagazam, paylas }: Props) {
  const gorulmus = useHikayeliKuyumcular().get(shop.id);
  const { takipler, degistir } = useTakipler();
  const takipte = takipler.includes(shop.id);
  const takipci = takipciSayisi(useTakipciSayilari(), shop.id);
  const uye = shop.tier !== 'yok';
  const takipEdilir = !kendiMagazam && (uye || takipte);
  const sayiGorunur = takipci >= EN_AZ_TAKIPCI;
  return (
    <View style={[styles.cover, BORDERS[shop.tier]]}>
      {gorulmus === undefined ? (
        <Logo shop={shop} size={54} bordered />
      ) : (
        <Pressable
          role="button"
          aria-label={`${shop.name} hikâyesini izle${gorulmus ? ', görüldü' : ''}`}
          onPress={() => router.navigate({ pathname: '/hikaye', params: { bas: `kuyumcu-${shop.id}` } })}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <HikayeHalkasi boy={RING} gorulmus={gorulmus} koyu>
            <Logo shop={shop} size={halkaIcCap(RING)} />
          </HikayeHalkasi>
        </Pressable>
      )}
      <View style={styles.texts}>
        <Text role="heading" style={styles.name}>
          {shop.name}
        </Text>
        {(uye || takipEdilir || sayiGorunur) && (
          <View style={styles.actions}>
            {takipEdilir && (
              <Pill
                icon={takipte ? 'checkmark' : 'add'}
                text={takipte ? 'Takipte' : 'Takip Et'}
                selected={takipte}
                onPress={() => degistir(shop.id)}
              />
            )}
            {sayiGorunur && <Text style={styles.followers}>{takipci} takipçi</Text>}
            {uye && (
              <Pill
                icon="share-outline"
                text={kendiMagazam ? 'Profilimi paylaş' : 'Paylaş'}
                onPress={paylas}
              />
            )}
          </View>
        )}
      </View>
    </View>
  );
}

function Logo({ shop, size, bordered }: { shop: RehberKuyumcusu; size: number; bordered?: boolean }) {
  return (
    <View
      aria-hidden
      style={[
        styles.logo,
        { width: size, height: size, borderRadius: size / 2 },
        bordered && styles.bordered,
        !!shop.logo && styles.white,
      ]}
    >
      {shop.logo ? (
        <Image source={{ uri: gorsel(shop.logo, 200) }} style={StyleSheet.absoluteFill} />
      ) : (
        <Text allowFontScaling={false} style={styles.initials}>
          {basHarfler(shop.name)}
        </Text>
      )}
    </View>
  );
}

interface PillProps {
  icon: IconName;
  text: string;
  selected?: boolean;
  onPress(): void;
}

function Pill({ icon, text, selected, onPress }: PillProps) {
  const color = selected ? fixed.bordo : fixed.goldBright;
  return (
    <Pressable
      role="button"
      aria-label={text}
      aria-selected={selected}
      onPress={onPress}
      hitSlop={{ top: 7, bottom: 7 }}
      style={({ pressed }) => [styles.pill, selected && styles.filled, pressed && styles.pressed]}
    >
      <Icon name={icon} size={14} color={color} />
      <Text style={[styles.pillText, { color }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cover: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 18,
    backgroundColor: fixed.bordo,
  },
  logo: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  bordered: { borderWidth: 1.5, borderColor: fixed.goldBright },
  white: { backgroundColor: '#fff' },
  initials: { fontFamily: serif, fontSize: 16, fontWeight: '700', color: fixed.goldBright },
  texts: { flex: 1, gap: 9 },
  name: { fontFamily: serif, fontSize: 19, fontWeight: '700', color: fixed.cream },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    minHeight: 30,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: fixed.goldBright,
  },
  filled: { backgroundColor: fixed.cream, borderColor: fixed.cream },
  pillText: { fontSize: 12, fontWeight: '700' },
  followers: { fontSize: 12, color: fixed.creamDim, fontVariant: ['tabular-nums'] },
  pressed: { opacity: 0.7 },
});
