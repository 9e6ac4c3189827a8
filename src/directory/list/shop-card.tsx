import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { RehberKuyumcusu } from '@/core/members/types';
import { fixed, type Palette } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { EN_AZ_TAKIPCI } from '../follows/counts';
import { magazayiAc } from '../open-store';
import { Logo } from './logo';

const DIM = { pressed: 0.6 };

const bantRenk = (tier: RehberKuyumcusu['tier']) =>
  tier === 'premium' ? fixed.gold : tier === 'standart' ? fixed.starSilver : '#ddd2c6';

interface Props {
  shop: RehberKuyumcusu;
  /** Null: nothing is known of its hours. */
  acik: boolean | null;
  takipte: boolean;
  takipDegistir: (id: string) => void;
  takipci: number;
  /** It has a story that was not seen yet. */
  hikaye: boolean;
  colors: Palette;
}

/** How wide the screen is, counted in the phone's own text size. */
function useRoom() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale;
}

/** Badge and follower count go below then: beside them little would be left of the name and the district. */
const useCramped = () => useRoom() < 350;

/** One row of the directory. The list hands every row its props at each letter and minute; few of them change. */
export const ShopCard = memo(function ShopCard(props: Props) {
  const { shop, takipte, hikaye, colors } = props;
  const cramped = useCramped();
  const open = () => magazayiAc(shop.id);
  return (
    <View
      testID="shop-card"
      style={[styles.card, { backgroundColor: colors.card, borderColor: takipte ? fixed.gold : colors.hair }]}
    >
      <View style={[styles.band, { backgroundColor: bantRenk(shop.tier) }]} />
      <View style={styles.row}>
        <Press dim={DIM} onPress={open} style={styles.main}>
          <Logo shop={shop} colors={colors} hikaye={hikaye} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text numberOfLines={1} style={[styles.name, { color: colors.ink }]}>
                {shop.name}
              </Text>
              {!cramped && <UyelikRozeti tier={shop.tier} colors={colors} />}
            </View>
            <SecondLine {...props} />
          </View>
        </Press>
        {(shop.tier !== 'yok' || takipte) && <TakipDugmesi {...props} />}
        <Press spoken={`${shop.name} mağazasını aç`} hitSlop={10} onPress={open}>
          <Icon
            name="chevron-forward"
            size={16}
            color={shop.tier === 'premium' ? fixed.gold : colors.inkFaint}
          />
        </Press>
      </View>
    </View>
  );
});

function UyelikRozeti({ tier, colors }: { tier: RehberKuyumcusu['tier']; colors: Palette }) {
  if (tier !== 'premium' && tier !== 'standart') return null;
  const premium = tier === 'premium';
  return (
    <View style={[styles.badge, premium ? styles.premium : { borderColor: colors.hair }]}>
      <Text
        maxFontSizeMultiplier={1.2}
        style={[styles.badgeText, { color: premium ? fixed.bordo : colors.inkFaint }]}
      >
        {premium ? 'PREMIUM' : 'ÜYE'}
      </Text>
    </View>
  );
}

function SecondLine({ shop, acik, takipci, colors }: Props) {
  const cramped = useCramped();
  const alone = cramped || (acik === null && !shop.semt);
  const followers = takipci >= EN_AZ_TAKIPCI && (
    <Text
      style={[styles.detail, { color: colors.inkFaint }]}
    >{`${alone ? '' : '· '}${takipci} takipçi`}</Text>
  );
  return (
    <>
      <View style={styles.line}>
        {acik !== null && <AcikRozeti acik={acik} colors={colors} />}
        <Text numberOfLines={1} style={[styles.detail, styles.district, { color: colors.inkDim }]}>
          {shop.semt}
        </Text>
        {!cramped && followers}
      </View>
      {cramped && (followers || shop.tier !== 'yok') && (
        <View style={styles.line}>
          <UyelikRozeti tier={shop.tier} colors={colors} />
          {followers}
        </View>
      )}
    </>
  );
}

function AcikRozeti({ acik, colors }: { acik: boolean; colors: Palette }) {
  const color = acik ? colors.up : colors.down;
  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[styles.detail, styles.bold, { color }]}>{acik ? 'Açık' : 'Kapalı'}</Text>
    </View>
  );
}

function TakipDugmesi({ shop, takipte, takipDegistir, colors }: Props) {
  // On a common Android phone the word would leave too little of the shop's name.
  const signAlone = useRoom() < 370;
  return (
    <Press
      spoken={`${shop.name}, ${takipte ? 'takipten çık' : 'takip et'}`}
      aria-selected={takipte}
      hitSlop={10}
      onPress={() => takipDegistir(shop.id)}
      dim={DIM}
      style={[styles.follow, takipte ? styles.followed : { borderColor: colors.hair }]}
    >
      {takipte ? (
        <Icon name="checkmark" size={16} color={fixed.goldBright} />
      ) : (
        <>
          <Icon name="add" size={signAlone ? 18 : 13} color={colors.accent} />
          {!signAlone && (
            <Text maxFontSizeMultiplier={1.2} style={[styles.followText, { color: colors.accent }]}>
              Takip
            </Text>
          )}
        </>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 10, borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  band: { height: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 8 },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 9, paddingVertical: 12, paddingLeft: 10 },
  texts: { flex: 1, gap: 4 },
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  name: { flexShrink: 1, fontSize: 14.5, fontWeight: '700' },
  badge: { borderRadius: 5, borderWidth: 1, paddingHorizontal: 3, paddingVertical: 1 },
  premium: { backgroundColor: fixed.starGold, borderColor: fixed.starGold },
  badgeText: { fontSize: 8, fontWeight: '800', letterSpacing: 0.4 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  detail: { flexShrink: 0, fontSize: 12 },
  district: { flexShrink: 1 },
  bold: { fontWeight: '700' },
  follow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1,
    minWidth: 42,
    minHeight: 30,
    paddingHorizontal: 7,
    borderRadius: 999,
    borderWidth: 1,
  },
  followed: { backgroundColor: fixed.bordo, borderColor: fixed.bordo },
  followText: { fontSize: 12, fontWeight: '700' },
});
