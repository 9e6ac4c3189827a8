import { View } from 'react-native';
import type { Konum } from '@/core/members/profile';
import { bildir, olmadi, onayIste } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { appAddress, browseUntil } from '@/platform/links/browser-trip';
import { yolTarifiAc } from '@/platform/links/links';
import { Chip } from '@/ui/controls/chip';
import { useActionLocks } from '@/ui/controls/use-action-lock';
import { konumOku, konumSayfasi } from './draft';
import type { WriteShop } from './use-shop';

export function PositionPicker({ konum, write }: { konum: Konum | null; write: WriteShop }) {
  const { running, run } = useActionLocks<'pick' | 'remove'>();

  async function pick() {
    const returnAddress = appAddress('konum');
    const picked = konumOku((await browseUntil(konumSayfasi(returnAddress, konum), returnAddress)) ?? '');
    if (!picked) return;
    await write({ mapLat: picked.lat, mapLng: picked.lng });
    bildir('Konum kaydedildi', 'Müşteriler artık "Yol Tarifi" ile tam kapına gelebilir.');
  }

  const remove = () =>
    onayIste(
      'Konumu kaldır?',
      'Yol tarifi yeniden işletme adına göre aranır.',
      'Kaldır',
      () => run('remove', () => write({ mapLat: 0, mapLng: 0 }).catch(olmadi)),
      true,
    );

  return (
    <>
      <Muted>
        Konumunu işaretlersen "Yol Tarifi" müşteriyi doğrudan kapına getirir. İşaretlemezsen harita işletme
        adını arar — yanlış yere düşebilir.
      </Muted>
      <View style={panelStyles.wrap}>
        <Chip
          label={konum ? '🗺\uFE0F Konumu Güncelle' : '🗺\uFE0F Haritadan Konum Seç'}
          busy={running.includes('pick')}
          onPress={() => run('pick', () => pick().catch(olmadi))}
          style={{ flexGrow: 1 }}
        />
        {konum && (
          <Chip
            label="Kaldır"
            spoken="Konumu kaldır"
            tone="down"
            busy={running.includes('remove')}
            onPress={remove}
          />
        )}
      </View>
      {konum ? (
        <TextLink
          label="✓ Konum işaretli · haritada gör"
          tone="up"
          onPress={() => yolTarifiAc(null, `${konum.lat},${konum.lng}`)}
        />
      ) : (
        <Muted tone="inkFaint">Henüz konum işaretlemedin.</Muted>
      )}
    </>
  );
}
