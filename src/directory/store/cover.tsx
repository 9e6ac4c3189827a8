import { Image, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { takipciSayisi } from '@/core/members/directory-order';
import type { RehberKuyumcusu } from '@/core/members/types';
import { basHarfler } from '@/core/text/initials';
import { fixed, onBordo, serif } from '@/core/theme';
import { openRing } from '@/stories/open-ring';
import { HikayeHalkasi, halkaIcCap } from '@/stories/ring';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { Icon, type IconName } from '@/ui/icon';
import { usePicture } from '@/ui/picture/use-picture';
import { Theme } from '@/ui/theme';
import { EN_AZ_TAKIPCI } from '../follows/counts';
import { useTakipciSayilari, useTakipler } from '../follows/use-follows';
import { useHikayeliKuyumcular } from '../rings/use-rings';

const BORDERS = {
  premium: { borderColor: fixed.gold, borderWidth: 2 },
  standart: { borderColor: fixed.starSilver, borderWidth: 1 },
  yok: { borderColor: 'rgba(221,210,198,0.6)', borderWidth: 1 },
};
const RING = 60;

/** The pills are drawn in gold, and in cream while the shop is followed. */
const PILLS = {
  ...onBordo,
  card: fixed.bordo,
  hair: fixed.goldBright,
  ink: fixed.goldBright,
  accent: fixed.cream,
  appBg: fixed.bordo,
};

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
        <Press
          spoken={`${shop.name} hikâyesini izle${gorulmus ? ', görüldü' : ''}`}
          onPress={() => openRing(`kuyumcu-${shop.id}`)}
        >
          <HikayeHalkasi boy={RING} gorulmus={gorulmus} koyu>
            <Logo shop={shop} size={halkaIcCap(RING)} />
          </HikayeHalkasi>
        </Press>
      )}
      <View style={styles.texts}>
        <Text role="heading" style={styles.name}>
          {shop.name}
        </Text>
        {(uye || takipEdilir || sayiGorunur) && (
          <Theme colors={PILLS}>
            <View style={styles.actions}>
              {takipEdilir && (
                <Chip
                  role="button"
                  label={takipte ? 'Takipte' : 'Takip Et'}
                  selected={takipte}
                  before={pillIcon(takipte ? 'checkmark' : 'add', takipte)}
                  onPress={() => degistir(shop.id)}
                  style={styles.pill}
                />
              )}
              {sayiGorunur && <Text style={styles.followers}>{takipci} takipçi</Text>}
              {uye && (
                <Chip
                  label={kendiMagazam ? 'Profilimi paylaş' : 'Paylaş'}
                  before={pillIcon('share-outline')}
                  onPress={paylas}
                  style={styles.pill}
                />
              )}
            </View>
          </Theme>
        )}
      </View>
    </View>
  );
}

function Logo({ shop, size, bordered }: { shop: RehberKuyumcusu; size: number; bordered?: boolean }) {
  const { uri, onError } = usePicture(gorsel(shop.logo, 200));
  return (
    <View
      aria-hidden
      style={[
        styles.logo,
        { width: size, height: size, borderRadius: size / 2 },
        bordered && styles.bordered,
        !!uri && styles.white,
      ]}
    >
      {uri ? (
        <Image source={{ uri }} onError={onError} style={StyleSheet.absoluteFill} />
      ) : (
        <Text allowFontScaling={false} style={styles.initials}>
          {basHarfler(shop.name)}
        </Text>
      )}
    </View>
  );
}

const pillIcon = (name: IconName, selected = false) => (
  <Icon name={name} size={14} color={selected ? fixed.bordo : fixed.goldBright} />
);

const styles = StyleSheet.create({
  cover: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 18,
    backgroundColor: fixed.bordo,
  },
  logo: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  bordered: { borderWidth: 1.5, borderColor: fixed.goldBright },
  white: { backgroundColor: '#fff' },
  initials: { fontFamily: serif, fontSize: 16, fontWeight: '700', color: fixed.goldBright },
  texts: { flex: 1, gap: 9 },
  name: { fontFamily: serif, fontSize: 19, fontWeight: '700', color: fixed.cream },
  // As close together as the row needs on a phone 360 points wide.
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  pill: { gap: 3, minHeight: 32, paddingHorizontal: 7 },
  followers: { fontSize: 12, color: fixed.creamDim, fontVariant: ['tabular-nums'] },
});
