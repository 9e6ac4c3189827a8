import { StyleSheet, View } from 'react-native';
import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi, Kimlik } from '@/core/api/records';
import { unbroken } from '@/core/text/unbroken';
import { yetkiRozeti } from '@/panel/access/permissions';
import { paketOf } from '@/panel/kit/membership';
import { Bold, Note, starColor } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import type { UyeProps } from '../changes';
import { SozlesmeOnaySatiri } from '../consent-line';
import type { Takipci } from '../order/followers';
import { bitisDurumu } from '../status';
import { useAdmin } from '../use-admin';
import { TakipSiraDisiSatiri, useTakipSatiriGorunur } from './follower-row';
import { MembershipEditor } from './membership';
import { KuyumcuYetkileriBolumu } from './permissions';
import { useUyeEylemleri } from './use-actions';

interface Props extends UyeProps {
  liste: AdminKuyumcuKaydi[];
  takipci: Takipci;
  acik: boolean;
  /** Opens one card and closes any other; null closes all. */
  ac: (id: Kimlik | null) => void;
}

export function UyeYonetimKarti({ j, liste, islem, takipci, acik, ac }: Props) {
  const { colors } = useTheme();
  const { superadminMi } = useAdmin();
  const { sil, sifreSifirla, uyeYap, paneleGir, changing } = useUyeEylemleri({ j, islem });
  const takipSatiri = useTakipSatiriGorunur(j, takipci);
  const paket = paketOf(j);
  const kayit = paket === 'kayit';
  const gizli = gizliHesapMi(j);
  const bitis = bitisDurumu(j);

  return (
    <View testID={`uye-${j.id}`}>
      <Card look={acik && !kayit ? 'gold' : 'plain'}>
        <View style={styles.facts}>
          <View style={[panelStyles.wrap, styles.head]}>
            <PanelText role="heading" style={[panelStyles.rowTitle, styles.name]}>
              {j.name}
              {!kayit && !gizli && <Bold color={starColor(paket === 'premium')}>{'\u00a0★'}</Bold>}
              {kayit && <Note tone="inkFaint">{'  KAYIT'}</Note>}
              {j.active === false && !gizli && <Note tone="down">{'  PASİF'}</Note>}
            </PanelText>
            <View style={[panelStyles.row, styles.links]}>
              {!kayit && superadminMi && (
                <TextLink
                  label="Panele Gir"
                  spoken={`Panele Gir: ${j.name}`}
                  busy={changing('vekalet')}
                  onPress={paneleGir}
                />
              )}
              {!kayit && (
                <TextLink
                  label="Şifre"
                  spoken={`Şifre: ${j.name}`}
                  busy={changing('sifre')}
                  onPress={sifreSifirla}
                />
              )}
              <TextLink
                label="Sil"
                spoken={`Sil: ${j.name}`}
                tone="down"
                busy={changing('silme')}
                onPress={sil}
              />
            </View>
          </View>
          {!!j.address && <Note>{j.address}</Note>}
          {bitis && (
            <Note
              tone={bitis.level === 'kritik' ? 'down' : 'inkDim'}
              amber={bitis.level === 'uyari'}
              bold={bitis.level !== 'normal'}
            >
              {bitis.level === 'kritik' ? `⚠ ${bitis.text}` : bitis.text}
            </Note>
          )}
          {!kayit && !gizli && <SozlesmeOnaySatiri j={j} />}
        </View>
        {kayit ? (
          <>
            <Note>Rehberde yalnız adı görünüyor — iletişim bilgisi ve giriş hesabı yok.</Note>
            <Button label="Üye Yap" busy={changing('membership')} onPress={uyeYap} />
            {superadminMi && takipSatiri && <TakipSiraDisiSatiri j={j} islem={islem} takipci={takipci} />}
          </>
        ) : (
          <>
            <Press
              aria-expanded={acik}
              hitSlop={{ bottom: 12 }}
              onPress={() => ac(acik ? null : j.id)}
              style={[panelStyles.row, panelStyles.ruled, { borderTopColor: colors.hair }]}
            >
              <Standing j={j} />
              <Muted tone="accent" style={panelStyles.bold}>
                {acik ? 'Kapat ▲' : 'Düzenle ▼'}
              </Muted>
            </Press>
            {acik && gizli && (
              <Note>
                {
                  'Yönetim hesabı (kuyumcu değil): rehberde, sitede, hikâye ve kampanyada hiç görünmez; kuyumcu girişiyle panele girer. Görünürlük ve üyelik paketi bu hesapta kullanılmaz — kuyumcuya döndürmek için aşağıdaki "Hesap türü".'
                }
              </Note>
            )}
            {acik && !gizli && <MembershipEditor j={j} liste={liste} islem={islem} />}
            {acik && superadminMi && <KuyumcuYetkileriBolumu j={j} islem={islem} takipci={takipci} />}
          </>
        )}
      </Card>
    </View>
  );
}

function Standing({ j }: { j: AdminKuyumcuKaydi }) {
  const premium = paketOf(j) === 'premium';
  const rozet = yetkiRozeti(j.yetkiler);
  return (
    <View style={[panelStyles.wrap, styles.standing]}>
      {gizliHesapMi(j) ? (
        <Note bold>⊘ YÖNETİM HESABI</Note>
      ) : (
        <>
          <Note bold style={{ color: starColor(premium) }}>
            {premium ? '★ PREMIUM' : '★ STANDART'}
          </Note>
          <Note tone={j.active === false ? 'down' : 'up'}>
            {j.active === false ? '○ rehberde değil' : '● rehberde'}
          </Note>
        </>
      )}
      {rozet !== null && <Note tone="accent">{rozet.split(' · ').map(unbroken).join(' · ')}</Note>}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 3 },
  head: { rowGap: 0 },
  name: { flexGrow: 1, flexBasis: 140 },
  links: { gap: 16 },
  standing: { flex: 1, rowGap: 2 },
});
