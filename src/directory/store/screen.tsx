import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { Icon } from '@/ui/icon';
import { StatusBar } from '@/ui/screen/status-bar';
import { useLeave } from '@/ui/screen/use-leave';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { Waiting } from '@/ui/waiting';
import { useProfilPaylas } from '../business-card/use-share';
import { Vitrin } from '../showcase/showcase';
import { Kapak } from './cover';
import { BilgiKarti } from './info-card';
import { magazaYokMetni } from './texts';
import { useZiyaret } from './use-visit';

/** The public page of one jeweler. */
export function StoreScreen() {
  const params = useLocalSearchParams<{ id?: string | string[] }>();
  const id = [params.id].flat()[0] ?? '';
  const { shops, rehberYenile } = useApp();
  const { colors, isDark } = useTheme();
  const insets = useSafeAreaInsets();
  const focused = useIsFocused();
  const now = useDakika() * MINUTE_MS;
  const refresh = useLoad(id || null, () => rehberYenile());
  const shop = shops.find((each) => each.id === id);
  const ziyaret = useZiyaret(id, shop !== undefined);
  const { paylas, kart } = useProfilPaylas();

  return (
    <ScrollView
      style={{ backgroundColor: colors.appBg }}
      contentContainerStyle={[
        styles.content,
        { paddingTop: insets.top + 10, paddingBottom: insets.bottom + 32 },
      ]}
    >
      <BackButton />
      {shop ? (
        <View key={id} style={styles.sections}>
          <Kapak shop={shop} kendiMagazam={ziyaret.kendiMagazam} paylas={() => paylas(shop)} />
          <BilgiKarti shop={shop} now={now} say={ziyaret.say} />
          <Vitrin shop={shop} ziyaret={ziyaret} />
        </View>
      ) : refresh.loading ? (
        <Waiting spoken="Yükleniyor" color={colors.accent} style={styles.missing} />
      ) : (
        <Notice {...magazaYokMetni(shops.length === 0, ziyaret.kendiMagazam)} />
      )}
      {kart}
      {/* A screen that is pushed over this one has a top of its own. */}
      {focused && <StatusBar style={isDark ? 'light' : 'dark'} />}
    </ScrollView>
  );
}

function BackButton() {
  const { colors } = useTheme();
  const ayril = useLeave('/');
  return (
    <Chip
      label="‹ Geri"
      spoken="Geri"
      tone="accent"
      hitSlop={8}
      onPress={ayril}
      style={[styles.back, { borderColor: colors.hair }]}
    />
  );
}

function Notice({ title, text }: { title: string; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.missing, styles.notice]}>
      <Icon name="storefront-outline" size={40} color={colors.inkFaint} />
      <Text role="heading" style={[styles.noticeTitle, { color: colors.ink }]}>
        {title}
      </Text>
      <Text style={[styles.noticeText, { color: colors.inkDim }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  sections: { gap: 12, marginTop: 12 },
  back: { alignSelf: 'flex-start' },
  missing: { marginTop: 60 },
  notice: { alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  noticeTitle: { fontFamily: serif, fontSize: 18, fontWeight: '700', textAlign: 'center' },
  noticeText: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
