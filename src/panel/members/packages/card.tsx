import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { PAKETLER, paketHaklariYazi, VARSAYILAN } from '@/core/members/packages';
import { withReason, withStop } from '@/core/text/joined';
import { Spinner } from '@/panel/kit/frame/page';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import type { Islem } from '../changes';
import { RehberBolumu } from '../order/section';
import { ListeFiyatBolumu } from '../prices/section';
import { useAdmin } from '../use-admin';
import type { PaketAyarCevabi } from './answer';
import { PaketRozet } from './badge';
import { LimitsEditor } from './editor';
import { paketAyarlariYukle, usePaketAyarlari } from './store';
import { usePaketTaslagi } from './use-draft';

/** What holds for all members: the packages' limits and prices, and the directory's order. */
export function PaketAyarlariKarti({ liste, islem }: { liste: AdminKuyumcuKaydi[]; islem: Islem }) {
  const { odaInfo } = useApp();
  const { colors } = useTheme();
  const { token } = useAdmin();
  const d = usePaketAyarlari(token);
  const draft = usePaketTaslagi(token, d.cevap?.ayar ?? VARSAYILAN);
  const [open, setOpen] = useState(false);
  useEffect(() => {
    if (token) void paketAyarlariYukle(token);
  }, [token]);

  return (
    <Card look="gold">
      <Press
        spoken="Paket ayarları"
        aria-expanded={open}
        hitSlop={10}
        onPress={() => setOpen(!open)}
        style={panelStyles.row}
      >
        <Icon name="layers-outline" size={20} color={colors.accent} />
        <PanelText tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
          Paket ayarları
        </PanelText>
        {d.cevap && !d.tanimiyor && (
          <Muted tone="accent" style={panelStyles.bold}>
            {open ? 'Kapat ▲' : 'Düzenle ▼'}
          </Muted>
        )}
      </Press>
      {d.tanimiyor ? (
        <Muted>
          Sunucu bu ayarı henüz tanımıyor — sunucu güncellenince paket sınırları burada ayarlanır.
        </Muted>
      ) : d.cevap ? (
        open ? (
          <LimitsEditor cevap={d.cevap} draft={draft} />
        ) : (
          <Summary cevap={d.cevap} />
        )
      ) : d.hata !== null ? (
        <ErrorLink
          text={`${withStop(withReason('Paket ayarları alınamadı', d.hata))} Tekrar denemek için dokun.`}
          onPress={() => paketAyarlariYukle(token)}
        />
      ) : (
        <Spinner />
      )}
      <ListeFiyatBolumu token={token} />
      <RehberBolumu mobil={odaInfo?.mobil} d={d} token={token} liste={liste} islem={islem} />
    </Card>
  );
}

function Summary({ cevap: { ayar, uyeSayisi } }: { cevap: PaketAyarCevabi }) {
  return (
    <>
      {PAKETLER.map((paket) => (
        <View key={paket} style={panelStyles.row}>
          <PaketRozet p={paket} />
          <Muted tone="ink" style={panelStyles.grow}>
            {paketHaklariYazi(ayar[paket], true)}
          </Muted>
        </View>
      ))}
      {uyeSayisi && (
        <Note tone="inkFaint">{`Rehberde, bugün geçerli pakete göre: ${uyeSayisi.premium ?? 0} premium · ${uyeSayisi.standart ?? 0} standart`}</Note>
      )}
    </>
  );
}
