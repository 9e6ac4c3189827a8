import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { uploadImage } from '@/platform/media/upload';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { useIslemKilidi, useRenewedAfter } from '@/ui/controls/use-action-lock';
import { useTheme } from '@/ui/theme';
import { pickSquare } from '../pick-square';
import { sendPhoto } from '../send-photo';
import type { WriteShop } from './use-shop';

interface Props {
  logo: string;
  write: WriteShop;
  read: () => Promise<unknown>;
  reload: () => unknown;
}

export function LogoPicker({ logo, write, read, reload }: Props) {
  const { jewelerToken } = useApp();
  const { colors } = useTheme();
  const { mesgul, calistir } = useIslemKilidi('logo');
  useRenewedAfter(mesgul, reload);

  async function save(uri: string) {
    const url = await sendPhoto(() => uploadImage(jewelerToken ?? '', uri), read);
    await write({ logo: url });
    bildir('Yüklendi', 'Logon güncellendi; rehberde ve mağaza sayfanda görünür.');
  }

  async function pick() {
    const uri = await pickSquare(0.8, 'Logo seçmek için galeri erişim izni vermelisin.');
    if (uri) await calistir(() => save(uri).catch(olmadi));
  }

  return (
    <View style={panelStyles.row}>
      <View style={[styles.circle, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
        {logo ? (
          <Image
            accessible
            aria-label="Logon"
            source={{ uri: gorsel(logo, 300) }}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <PanelText tone="inkFaint" style={styles.none}>
            Logo yok
          </PanelText>
        )}
      </View>
      <View style={styles.action}>
        <Chip
          label={logo ? '🖼\uFE0F Logoyu Değiştir' : '🖼\uFE0F Logo Yükle'}
          busy={mesgul}
          busyLabel="Yükleniyor…"
          onPress={pick}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 36,
    overflow: 'hidden',
  },
  none: { fontSize: 11, textAlign: 'center' },
  action: { flexShrink: 1 },
});
