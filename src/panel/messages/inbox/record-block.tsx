import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { AdminKuyumcuKaydi, IletisimMesaji } from '@/core/api/records';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { telefonAra } from '@/platform/links/links';
import { Chip } from '@/ui/controls/chip';
import { farkliAd, okunur, uyeNo } from './rules';

/** The members that requests are checked against; undefined until they are read. */
export type Uyeler = readonly AdminKuyumcuKaydi[] | 'okunamadi' | undefined;

export function Amber({ children }: { children: ReactNode }) {
  return <Muted style={{ color: fixed.amber }}>{children}</Muted>;
}

/** What the chamber's own records say of a deletion request. Its button calls the registered phone, never the sender's. */
export function KayitBilgisi({ talep, uyeler }: { talep: IletisimMesaji; uyeler: Uyeler }) {
  const no = uyeNo(talep);
  if (no === null)
    return (
      <Amber>
        ⚠ Talepte Üye No yok — hangi hesabın silineceği belli değil. Gönderenle iletişime geçip doğrula.
      </Amber>
    );
  if (!uyeler) return null;
  if (uyeler === 'okunamadi')
    return (
      <Muted tone="inkFaint">
        {`Kayıt eşleştirilemedi (kuyumcu listesi alınamadı). Silmeden önce Üyelikler'de Üye No: ${no} kaydını bulup kayıtlı telefonundan ara.`}
      </Muted>
    );
  const uye = uyeler.find(({ id }) => Number(id) === Number(no));
  if (!uye)
    return (
      <Amber>⚠ Bu Üye No ile kayıtlı işletme yok — hesap zaten silinmiş ya da talep sahte olabilir.</Amber>
    );

  const ad = okunur(uye.name) || 'Adsız';
  const telefon = okunur(uye.phone);
  const farkli = farkliAd(talep, uye.name);
  return (
    <>
      <Muted>
        Kayıtlı: <PanelText style={panelStyles.bold}>{ad}</PanelText>
        {telefon ? ` · ${telefon}` : ' · kayıtlı telefon yok'}
      </Muted>
      {!!telefon && (
        <View style={panelStyles.wrap}>
          <Chip
            label="Kayıtlı telefonu ara"
            spoken={`${ad} kayıtlı telefonunu ara`}
            tone="down"
            onPress={() => telefonAra(telefon)}
          />
        </View>
      )}
      {farkli !== null && (
        <Amber>{`⚠ Talepteki ad (${farkli}) kayıttaki adla aynı değil — talep sahte olabilir; kayıtlı telefondan arayıp doğrula.`}</Amber>
      )}
    </>
  );
}
