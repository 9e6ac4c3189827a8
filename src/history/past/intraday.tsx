import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, Text } from 'react-native';
import { hataMetni } from '@/core/text/errors';
import { SAAT_YOK, satislar } from '@/history/boards/board';
import { BoardList, BoardMessage, LIST_MARGIN } from '@/history/boards/list';
import { useGecmisPaylas } from '@/history/boards/sharing';
import { saatEtiketi } from '@/history/boards/tags';
import { useApp } from '@/shell/state/use-app';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { useOnChange } from '@/ui/use-on-change';
import { Waiting } from '@/ui/waiting';
import { type SaatTahtasi, saatNotu, saatTahtalariniGetir } from './hours';
import { TimeChip } from './time-chip';

interface Props {
  tarih: string;
  /** The day isn't over in Turkey: its last board is the latest so far, not a closing. */
  running: boolean;
  altBosluk: number;
}

/** One day's boards, hour by hour. */
export function GunIci(props: Props) {
  const { colors } = useTheme();
  const { value: tahtalar, error, loading, reload } = useLoad(props.tarih, saatTahtalariniGetir);
  // A new board is one more hour of today.
  useOnChange(useApp().updatedAtIso, () => props.running && reload());
  if (error && !tahtalar) {
    return (
      <BoardMessage
        text={hataMetni(error, 'Günün fiyatları alınamadı')}
        retry={{ busy: loading, onPress: reload }}
      />
    );
  }
  if (!tahtalar) return <Waiting spoken="Yükleniyor" color={colors.accent} style={styles.spinner} />;
  if (tahtalar.length === 0) return <BoardMessage text="Bu gün için kayıtlı fiyat yok." />;
  return <Hours tahtalar={tahtalar} {...props} />;
}

function Hours({ tahtalar, tarih, running, altBosluk }: Props & { tahtalar: SaatTahtasi[] }) {
  const last = tahtalar.length - 1;
  /** Null follows the latest. */
  const [chosen, setChosen] = useState<number | null>(null);
  const selected = chosen ?? last;
  const select = (index: number) => setChosen(index === last ? null : index);
  const { saat, products } = tahtalar[selected]!;
  const onceki = tahtalar[selected - 1];
  const oncekiSatis = satislar(onceki?.products ?? []);
  const pay = useGecmisPaylas({
    tarih,
    products,
    saat: saat === SAAT_YOK ? null : saat,
    kapanis: !running && selected === last,
  });
  return (
    <>
      <BoardList
        top={<HourStrip tahtalar={tahtalar} running={running} selected={selected} onSelect={select} />}
        title={`Saat ${saat} fiyatları`}
        hint={
          onceki
            ? `Etiket, bir önceki güncellemeye (${onceki.saat}) göre değişimi gösterir.`
            : 'Günün ilk fiyatları.'
        }
        pay={pay}
        products={products}
        tagOf={({ code, satis }) => saatEtiketi(satis, oncekiSatis.get(code))}
        footnote="Saatler İstanbul saatidir."
        bottomSpace={altBosluk}
      />
      {pay.kart}
    </>
  );
}

interface StripProps {
  tahtalar: SaatTahtasi[];
  running: boolean;
  selected: number;
  onSelect: (index: number) => void;
}

function HourStrip({ tahtalar, running, selected, onSelect }: StripProps) {
  const { buyukYazi } = useApp();
  const { colors } = useTheme();
  const strip = useRef<ScrollViewInstance>(null);
  const count = tahtalar.length;
  // Two boards may come out in one minute: their place is what tells them apart.
  const hours = tahtalar.map(({ saat }, index) => ({ saat, index, not: saatNotu(index, count, running) }));
  return (
    <>
      <Text style={[styles.headline, { color: colors.inkDim, fontSize: buyukYazi ? 16 : 13 }]}>
        {count === 1 ? 'Bu gün fiyat hiç değişmedi.' : `Bu gün fiyat ${count - 1} kez değişti · saat seç`}
      </Text>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => selected === count - 1 && strip.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={styles.strip}
      >
        {hours.map((hour) => (
          <HourChip key={hour.index} {...hour} selected={hour.index === selected} onSelect={onSelect} />
        ))}
      </ScrollView>
    </>
  );
}

interface HourProps {
  saat: string;
  not: string | null;
  index: number;
  selected: boolean;
  onSelect: (index: number) => void;
}

/** A busy day has hundreds of these: a choice redraws only the two that it changes. */
function HourChip({ saat, not, index, selected, onSelect }: HourProps) {
  const { colors } = useTheme();
  return (
    <TimeChip
      title={saat}
      note={not}
      spoken={not ? `Saat ${saat}, ${not}` : `Saat ${saat}`}
      color={colors.ink}
      selected={selected}
      onPress={() => onSelect(index)}
      style={styles.hour}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { marginTop: 40 },
  headline: { paddingHorizontal: LIST_MARGIN + 4 },
  strip: { gap: 6, paddingHorizontal: LIST_MARGIN, paddingTop: 8, paddingBottom: 12 },
  hour: { minWidth: 64, paddingHorizontal: 10 },
});
