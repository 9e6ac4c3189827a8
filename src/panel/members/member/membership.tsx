import { View } from 'react-native';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { PAKETLER } from '@/core/members/packages';
import { paketOf } from '@/panel/kit/membership';
import { Note, Section } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { SwitchRow } from '@/ui/controls/switch-row';
import type { UyeProps } from '../changes';
import { oneCikanEtiketi } from '../order/featured';
import { UyeRehberSirasi } from '../order/pin';
import { UyelikUzatDugmeleri } from '../renewals/buttons';
import { kartPaketi, PAKET_ADLARI } from '../status';
import { useAdmin, useChanges } from '../use-admin';
import { KuyumcuEkstra } from './extras';
import { useUyeEylemleri } from './use-actions';

/** The open card of a jeweler: visibility, package, end date, place and extras. */
export function MembershipEditor({ j, liste, islem }: UyeProps & { liste: AdminKuyumcuKaydi[] }) {
  const { superadminMi } = useAdmin();
  const { write, changing, paketSec, bitisiKaldir } = useUyeEylemleri({ j, islem });
  const premium = paketOf(j) === 'premium';
  return (
    <>
      <SwitchRow
        label="Rehberde görünür"
        value={j.active !== false}
        busy={changing('active')}
        onChange={(active) => write(active ? '→ rehberde görünür' : '→ rehberden kaldırıldı', { active })}
      />
      <View role="radiogroup" style={panelStyles.wrap}>
        {PAKETLER.map((paket) => (
          <Chip
            key={paket}
            role="radio"
            label={`★ ${PAKET_ADLARI[paket]}`}
            selected={paket === paketOf(j)}
            busy={changing('membership', paket)}
            disabled={changing('membership') || changing('membershipExpiresAt')}
            onPress={() => paketSec(paket)}
          />
        ))}
      </View>
      {!premium && !!j.oneCikan && (
        <View style={panelStyles.row}>
          <Note tone="down" style={panelStyles.grow}>
            ⚠ ÜYE ama “öne çıkan” işaretli — şeritte yalnız premium görünür
          </Note>
          <Chip
            label="Kaldır"
            busy={changing('oneCikan')}
            onPress={() => write('öne çıkan işareti kaldırıldı', { oneCikan: false })}
          />
        </View>
      )}
      {(premium || superadminMi) && (
        <Section>
          <UyelikUzatDugmeleri j={j} islem={islem} />
          {!premium && (
            <Note tone="inkFaint">
              {j.membershipExpiresAt
                ? 'Süre dolunca üyelik kapanmaz; yalnız Dikkat listesinde uyarı çıkar.'
                : 'Bitiş tarihi yok — “+1 yıl” bugünden başlatır. Süre dolunca üyelik kapanmaz; yalnız uyarı çıkar.'}
            </Note>
          )}
          {!premium && !!j.membershipExpiresAt && (
            <View style={panelStyles.wrap}>
              <TextLink
                label="Bitiş tarihini kaldır"
                tone="down"
                busy={changing('membershipExpiresAt', null)}
                disabled={changing('membershipExpiresAt')}
                onPress={bitisiKaldir}
              />
            </View>
          )}
          <UyeRehberSirasi j={j} liste={liste} islem={islem} superadminMi={superadminMi} />
          {premium && superadminMi && <FeaturedRow j={j} islem={islem} />}
          {superadminMi && <KuyumcuEkstra j={j} islem={islem} />}
        </Section>
      )}
    </>
  );
}

/** A choice can always be taken away; a new one needs premium in force. */
function FeaturedRow({ j, islem }: UyeProps) {
  const { odaInfo } = useApp();
  const { write, changing } = useChanges({ j, islem });
  const secili = j.oneCikan === true;
  const gecerli = kartPaketi(j) === 'premium';
  return (
    <SwitchRow
      label={`${j.name} öne çıkanlar şeridinde`}
      title="Öne çıkanlar şeridinde"
      state={secili ? (gecerli ? '★ Evet' : '★ Seçili · şeritte görünmez') : 'Hayır'}
      value={secili}
      busy={changing('oneCikan')}
      disabled={!secili && !gecerli}
      onChange={(oneCikan) => write(oneCikanEtiketi(oneCikan), { oneCikan })}
    >
      {odaInfo?.mobil?.oneCikanSerit === false && (
        <Note tone="inkFaint">Şerit şu an kapalı — seçim saklanır</Note>
      )}
    </SwitchRow>
  );
}
