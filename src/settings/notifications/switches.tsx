import { Bolum, Satir, SwitchRow } from '@/settings/kit';
import { PUSH_DESTEKLI } from '@/shell/notifications/permission';
import type { BildirimAyari } from '@/shell/notifications/settings';
import type { IzinDurumu } from '@/shell/notifications/use-permission';
import { useApp } from '@/shell/state/use-app';
import type { Choices } from './use-choices';

export function Bildirimler({ choices, permission }: { choices: Choices; permission: IzinDurumu }) {
  const { role, kuyumcuMu } = useApp();
  const { ayarlar } = choices;
  if (!PUSH_DESTEKLI || !ayarlar) return null;
  const { izin } = permission;
  const refused = izin === 'sorulabilir' || izin === 'kapali';
  const on = (alan: BildirimAyari) => ({
    value: ayarlar[alan],
    onChange: (value: boolean) => choices.change(alan, value),
  });
  return (
    <Bolum baslik="BİLDİRİMLER">
      {refused && (
        <Satir
          ilk
          ikon="notifications-off-outline"
          yazi="Bildirim izni kapalı"
          alt={
            izin === 'sorulabilir'
              ? 'Bildirimler gelmez — izin vermek için dokun'
              : 'Bildirimler gelmez — açmak için telefon ayarlarına git'
          }
          bas={permission.ac}
        />
      )}
      <SwitchRow
        ilk={!refused}
        ikon="sunny-outline"
        yazi="Günlük fiyat özeti"
        alt="Her sabah güncel 24 ayar, ata ve çeyrek fiyatı"
        {...on('gunluk')}
      />
      <SwitchRow
        ikon="cash-outline"
        yazi="Günlük döviz özeti"
        alt="Her sabah güncel USD, EUR ve gram gümüş fiyatı"
        {...on('dovizOzet')}
      />
      <SwitchRow
        ikon="sparkles-outline"
        yazi="Takip ettiğim kuyumcular"
        alt="Yeni hikâye paylaşınca haber ver (günde en fazla 1)"
        {...on('hikaye')}
      />
      {kuyumcuMu && (
        <SwitchRow
          ikon="bar-chart-outline"
          yazi="Haftalık mağaza raporu"
          alt="Her pazartesi 10:00'da mağaza istatistiğini hatırlat"
          value={choices.weekly}
          onChange={choices.changeWeekly}
        />
      )}
      {(role !== null || choices.priceRow) && (
        <SwitchRow
          ikon="trending-up-outline"
          yazi="Fiyat güncelleme bildirimleri"
          alt="Fiyatlar değişince haber ver (saatte en fazla 1)"
          {...on('fiyat')}
        />
      )}
    </Bolum>
  );
}
