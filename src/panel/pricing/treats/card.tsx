import { useState } from 'react';
import { getAdminHesapAyarlari } from '@/core/api/admin/prices';
import type { HesapAyarlari } from '@/core/bill/quick-settings';
import { hataMesaji } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { SummaryCard } from '../summary-card';
import { ayarOzeti } from './draft';
import { IkramSayfasi } from './sheet';

export function HesapAyarlariKarti() {
  const { adminToken } = useApp();
  const { value, error, loading, reload, set } = useLoad(adminToken, getAdminHesapAyarlari);
  /** What the sheet was opened with: it stays open, whatever a later read says. */
  const [opened, setOpened] = useState<HesapAyarlari | null>(null);
  useInSight(reload, false);
  return (
    <>
      <SummaryCard
        gold
        icon="gift-outline"
        title="Hızlı Hesap · İkramlı fiyat"
        spoken="Hızlı Hesap ikramlı fiyat ve 14 ayar alış ayarı"
        hint="Düzenleme sayfasını açar"
        loading={(loading && !value) || !adminToken}
        error={error && !value && !loading ? hataMesaji(error) : null}
        retry={reload}
        open={value ? () => setOpened(value) : undefined}
      >
        {value ? (
          <>
            <Muted tone="ink">{ayarOzeti(value)}</Muted>
            <PanelText tone="inkDim" style={panelStyles.rowDetail}>
              Yalnız kuyumcuların Hızlı Hesap'ında; halka açık fiyatlara yansımaz.
            </PanelText>
          </>
        ) : (
          <Muted>Sunucu bu ayarı henüz tanımıyor (güncelleme bekleniyor).</Muted>
        )}
      </SummaryCard>
      {opened && (
        <IkramSayfasi
          veri={opened}
          kapat={() => {
            setOpened(null);
            // A save whose answer was lost may have gone through since.
            void reload();
          }}
          guncellendi={set}
        />
      )}
    </>
  );
}
