import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { bekleyenOdul } from '@/core/invites/prize';
import { type DavetDurumu, davetKapaliMi, type KampanyaSponsoru } from '@/core/invites/state';
import type { Palette } from '@/core/theme';
import { magazayiAc } from '@/directory/open-store';
import { useDavet } from '@/shell/invites/invites';
import { TitleBand } from '@/ui/screen/title-band';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useTheme } from '@/ui/theme';
import { KampanyaBolumu } from './screen/campaign';
import { KodGir } from './screen/friend-code';
import { TakmaAd } from './screen/nickname';
import { Durumsuz, Kapali, NoCampaign } from './screen/notices';
import { KodKarti } from './screen/own-code';
import { OdulKarti } from './screen/prize';
import { Kurallar } from './screen/rules';
import { useRegistrations } from './screen/use-registrations';
import { useDrawingMoment } from './use-drawing-moment';

function magazaAc({ id }: KampanyaSponsoru) {
  if (id > 0) magazayiAc(String(id));
}

export function TavsiyeScreen() {
  const { colors } = useTheme();
  const { durum, erisim } = useDavet();
  const { d } = useLocalSearchParams();
  const now = useDrawingMoment();
  const focused = useIsFocused();
  const { refreshing, firstDone, refresh } = useRegistrations(focused, bekleyenOdul(durum, now) !== null);
  const insets = useSafeAreaInsets();
  const keyboardRoom = useKeyboardRoom();
  return (
    <View style={[styles.page, { backgroundColor: colors.appBg }]}>
      <TitleBand title="Arkadaşını davet et" home="/(tabs)" />
      <ScrollView
        {...keyboardRoom}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 28 }]}
        refreshControl={
          durum ? (
            <RefreshControl
              refreshing={refreshing}
              onRefresh={refresh}
              tintColor={colors.accent}
              colors={[colors.accent]}
              progressBackgroundColor={colors.card}
            />
          ) : undefined
        }
      >
        {durum ? (
          <Sections durum={durum} onDoldur={typeof d === 'string' ? d : ''} now={now} colors={colors} />
        ) : (
          <Durumsuz erisim={erisim} yukleniyor={refreshing || !firstDone} tekrar={refresh} colors={colors} />
        )}
      </ScrollView>
    </View>
  );
}

interface SectionsProps {
  durum: DavetDurumu;
  onDoldur: string;
  now: number;
  colors: Palette;
}

function Sections({ durum, onDoldur, now, colors }: SectionsProps) {
  const { kampanya, kazandi } = durum;
  return (
    <>
      {kazandi && <OdulKarti kazandi={kazandi} magazaAc={magazaAc} now={now} colors={colors} />}
      {davetKapaliMi(durum) ? (
        <Kapali colors={colors} />
      ) : (
        <>
          <KodKarti durum={durum} />
          {kampanya ? (
            <KampanyaBolumu k={kampanya} durum={durum} magazaAc={magazaAc} now={now} colors={colors} />
          ) : (
            <NoCampaign colors={colors} />
          )}
          <KodGir durum={durum} onDoldur={onDoldur} colors={colors} />
          <TakmaAd durum={durum} colors={colors} />
          <Kurallar k={kampanya} colors={colors} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 16, gap: 14 },
});
