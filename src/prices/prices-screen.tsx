import { useEffect, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { dovizOnYukle } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { HikayeHalkalari } from '@/stories/strip/strip';
import { type Segment, SegmentBar } from '@/ui/controls/segment-bar';
import { useTheme } from '@/ui/theme';
import { DovizListesi } from './currencies/list';
import { GoldPage } from './gold/page';
import { LegalNote } from './legal-note';
import { PiyasaListesi } from './market/list';
import { NoticeStrip } from './notice-strip';
import { PullToRefresh } from './pull-to-refresh';
import { PriceSharing } from './sharing/sharing';
import { KapaliTabela } from './signs/signs';
import { type Sayfa, usePage } from './use-page';

const HERKESE: Segment<Sayfa>[] = [
  { key: 'altin', label: 'Altın' },
  { key: 'doviz', label: 'Döviz' },
];
const KUYUMCUYA: Segment<Sayfa>[] = [
  ...HERKESE,
  { key: 'piyasa', label: 'Piyasa', spoken: 'Canlı piyasa, yalnız kuyumcular' },
];

/** Room for the share button above the floating tab bar. */
const SHARE_ROOM = 72;
/** Further than this the user is reading the list, and the share button makes itself small. */
const READING_OFFSET = 24;

/**
 * The first tab: gold prices, currencies and, for jewelers, the live market. The screen itself reads no price; each
 * piece listens to what it shows, so that a new price redraws its own row and nothing else.
 */
export function PricesScreen() {
  const { colors } = useTheme();
  const { sayfa, sec, piyasaAcik } = usePage();
  const barRoom = useAltBarPayi();
  const [kaydi, setKaydi] = useState(false);
  useEffect(() => dovizOnYukle(), []);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (nativeEvent.contentOffset.y > READING_OFFSET) setKaydi(true);
  };
  return (
    <View style={[styles.screen, { backgroundColor: colors.appBg }]}>
      <ScrollView
        refreshControl={<PullToRefresh sayfa={sayfa} />}
        onScroll={onScroll}
        scrollEventThrottle={32}
        contentContainerStyle={{ paddingBottom: barRoom + SHARE_ROOM }}
      >
        <HikayeHalkalari />
        <PricesPage sayfa={sayfa} piyasaAcik={piyasaAcik} sec={sec} />
      </ScrollView>
      <PriceSharing sayfa={sayfa} kaydi={kaydi} />
    </View>
  );
}

interface PricesPageProps {
  sayfa: Sayfa;
  piyasaAcik: boolean;
  sec: (sayfa: Sayfa) => void;
}

/** What scrolls under the stories: the choice of the page, and the page. */
export function PricesPage({ sayfa, piyasaAcik, sec }: PricesPageProps) {
  return (
    <View style={styles.content}>
      <SegmentBar segments={piyasaAcik ? KUYUMCUYA : HERKESE} selected={sayfa} onSelect={sec} />
      {sayfa === 'doviz' && (
        <>
          <ClosedSign />
          <DovizListesi />
        </>
      )}
      {sayfa === 'piyasa' && <PiyasaListesi />}
      <NoticeStrip />
      {sayfa === 'altin' && <GoldPage />}
      {sayfa === 'doviz' && <LegalNote kime="bankanız ya da döviz bürosuyla" />}
    </View>
  );
}

function ClosedSign() {
  const { yayin } = useApp();
  return yayin.durum === 'kapali' && yayin.tabela ? <KapaliTabela yayin={yayin} /> : null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 14, gap: 14 },
});
