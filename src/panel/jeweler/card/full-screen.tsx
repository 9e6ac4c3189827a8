import { useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { faded, fixed } from '@/core/theme';
import { Close } from '@/ui/controls/close';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { StatusBar } from '@/ui/screen/status-bar';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import type { UyeKartiVerisi } from '../membership/status';
import { UyeKarti } from './card';
import { fullScreenLayout } from './size';

const BUTTON_FONT_SCALE = 1.4;

interface Props {
  gorunur: boolean;
  veri: UyeKartiVerisi;
  kapat: () => void;
}

/** The member card alone, to be held out. It opens again as it was last turned. */
export function UyeKartiTamEkran({ gorunur, veri, kapat }: Props) {
  const [yan, setYan] = useState(false);
  const insets = useWindowInsets();
  const { landscape, turned, top, bottom, width, scale } = fullScreenLayout(
    useWindowDimensions(),
    insets,
    yan,
  );
  return (
    <Window open={gorunur} onClose={kapat} supportedOrientations={['portrait', 'landscape']}>
      {gorunur && <StatusBar style="light" />}
      <View accessibilityViewIsModal style={styles.screen}>
        <Pressable
          aria-hidden
          accessible={false}
          tabIndex={-1}
          onPress={kapat}
          style={StyleSheet.absoluteFill}
        />
        <View pointerEvents="box-none" style={[styles.area, { top, bottom }]}>
          <View style={turned && styles.turned}>
            <UyeKarti veri={veri} genislik={width} olcek={scale} />
          </View>
        </View>
        <Close
          spoken="Kartı kapat"
          color={fixed.cream}
          hitSlop={8}
          onPress={kapat}
          style={[styles.cross, { top: insets.top + 12 }]}
        />
        <View pointerEvents="box-none" style={[styles.buttons, { bottom: insets.bottom + 20 }]}>
          {!landscape && (
            <Press
              spoken={turned ? 'Kartı düz çevir' : 'Kartı yan çevir, telefonu yan tutarak göster'}
              dim={{ pressed: 0.75 }}
              onPress={() => setYan(!yan)}
              style={styles.button}
            >
              <Icon
                name={turned ? 'phone-portrait-outline' : 'phone-landscape-outline'}
                size={17}
                color={fixed.goldBright}
              />
              <Text maxFontSizeMultiplier={BUTTON_FONT_SCALE} style={styles.label}>
                {turned ? 'Düz çevir' : 'Yan çevir'}
              </Text>
            </Press>
          )}
          <Press dim={{ pressed: 0.8 }} onPress={kapat} style={[styles.button, styles.filled]}>
            <Text maxFontSizeMultiplier={BUTTON_FONT_SCALE} style={[styles.label, { color: fixed.bordo }]}>
              Kapat
            </Text>
          </Press>
        </View>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#14070a' },
  area: { position: 'absolute', left: 12, right: 12, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '90deg' }] },
  cross: {
    position: 'absolute',
    right: 16,
    borderRadius: 20,
    backgroundColor: faded(fixed.cream, 0.12),
  },
  buttons: {
    position: 'absolute',
    left: 20,
    right: 20,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    minWidth: 120,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.6),
  },
  filled: { backgroundColor: fixed.goldBright },
  label: { fontSize: 15, fontWeight: '800', color: fixed.goldBright },
});
