import { useState } from 'react';
import { getAdminHesapAyarlari } from '@/core/api/admin/prices';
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
  const [open, setOpen] = useState(false);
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
        open={value ? () => setOpen(true) : undefined}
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
      {open && value && (
        <IkramSayfasi
          veri={value}
          kapat={() => {
            setOpen(false);
            // A save whose answer was lost may have gone through since.
            void reload();
          }}
          guncellendi={set}
        />
      )}
    </>
  );
}
