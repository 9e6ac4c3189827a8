import { memo } from 'react';
import { Image, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { gorsel } from '@/core/api/images';
import type { RehberKuyumcusu } from '@/core/members/types';
import { muhurHarfi } from '@/core/text/initials';
import { fixed, type Palette } from '@/core/theme';
import { HikayeHalkasi, halkaIcCap } from '@/stories/ring';
import { usePicture } from '@/ui/picture/use-picture';

const BOY = 46;

interface CircleProps {
  shop: RehberKuyumcusu;
  size: number;
  /** Behind the letter; a logo always stands on white. */
  ground: string;
  letter: TextStyle;
  border?: ViewStyle;
}

/** A shop's logo, whole, or else the first letter of its name. */
export function LogoCircle({ shop, size, ground, letter, border }: CircleProps) {
  const { uri, onError } = usePicture(gorsel(shop.logo, 200));
  const circle = {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: uri ? '#fff' : ground,
  };
  return (
    <View aria-hidden style={[styles.circle, circle, border]}>
      {uri ? (
        <Image source={{ uri }} onError={onError} resizeMode="contain" style={styles.image} />
      ) : (
        <Text allowFontScaling={false} style={[styles.letter, letter]}>
          {muhurHarfi(shop.name)}
        </Text>
      )}
    </View>
  );
}

interface Props {
  shop: RehberKuyumcusu;
  colors: Palette;
  hikaye: boolean;
}

export const Logo = memo(function Logo({ shop, colors, hikaye }: Props) {
  if (!hikaye)
    return (
      <LogoCircle
        shop={shop}
        size={BOY}
        ground={colors.appBg2}
        letter={{ color: colors.accent, fontSize: 18 }}
        border={{ borderWidth: 2, borderColor: shop.tier === 'premium' ? fixed.gold : colors.hair }}
      />
    );
  return (
    <View role="img" aria-label="yeni hikâye">
      <HikayeHalkasi boy={BOY}>
        <LogoCircle
          shop={shop}
          size={halkaIcCap(BOY)}
          ground={colors.appBg2}
          letter={{ color: colors.accent, fontSize: 16 }}
        />
      </HikayeHalkasi>
    </View>
  );
});

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { width: '80%', height: '80%' },
  letter: { fontWeight: '700' },
});
