import { useState } from 'react';
import { View } from 'react-native';
import { getJewelerStats, getMyProducts } from '@/core/api/jeweler';
import type { Donem } from '@/core/members/statistics';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { AylikRaporKarti } from '../report/card';
import { lineText, summaryLines } from './lines';
import { Sentence } from './pieces';
import { Channels, MostLiked, MostViewed, Weekdays } from './sections';

const TITLE = 'Mağaza İstatistikleri';

/** The client's own text says the same in other words. */
function failure(error: Error): string {
  const reason = hataMesaji(error);
  return reason.startsWith('İstatistik') ? reason : `İstatistik alınamadı — ${reason}`;
}

/** The statistics tab. Without the showcase's list it says nothing of products. */
export function MagazaIstatistikKarti({ anaHesap }: { anaHesap: boolean }) {
  const { jewelerToken } = useApp();
  const { value: stats, error, loading, reload } = useLoad(jewelerToken, getJewelerStats);
  useInSight(reload, false);
  const vitrin = useLoad(jewelerToken, getMyProducts);
  const [donem, setDonem] = useState<Donem>('month');
  const urunler = vitrin.value?.products ?? [];

  if (!stats)
    return (
      <Card title={TITLE}>
        {error && !loading ? (
          <>
            <Muted tone="down">{failure(error)}</Muted>
            <Button label="Tekrar dene" onPress={() => Promise.all([reload(), vitrin.reload()])} />
          </>
        ) : (
          <Muted>Yükleniyor…</Muted>
        )}
      </Card>
    );

  return (
    <>
      <AylikRaporKarti stats={stats} urunler={urunler} anaHesap={anaHesap} />
      <Card title={TITLE}>
        <View style={panelStyles.wrap}>
          <Chip label="Son 7 gün" selected={donem === 'week'} onPress={() => setDonem('week')} />
          <Chip label="Son 30 gün" selected={donem === 'month'} onPress={() => setDonem('month')} />
        </View>
        <View style={{ gap: 6 }}>
          {summaryLines(stats, donem, urunler).map((line) => (
            <Sentence key={lineText(line)} line={line} />
          ))}
        </View>
        <Weekdays stats={stats} />
        <Channels stats={stats} donem={donem} />
        <MostViewed stats={stats} donem={donem} urunler={urunler} />
        <MostLiked urunler={urunler} />
        <Muted tone="inkFaint" style={panelStyles.rowDetail}>
          Rehber kartın, öne çıkanlar şeridi ve mağaza sayfan üzerinden ölçülür. Aynı kişinin kısa süre
          içindeki tekrar dokunuşları tek sayılır.
          {stats.urunBakilma &&
            ' Ürün bakılması, ürünün tam ekran açılmasıyla sayılır; aynı kişi bir ürüne günde bir kez sayılır.'}
        </Muted>
      </Card>
    </>
  );
}
