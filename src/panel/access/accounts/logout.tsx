import { Pressable, StyleSheet } from 'react-native';
import { cikisYapilmadiUyarisi, onayIste } from '@/panel/kit/dialogs';
import { PanelText } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';

/** Logs out of the account in use, or of everything on the phone. */
export function CikisKarti() {
  const { colors, acikOturumSayisi, cikisJetonu, cikisYap } = useApp();
  const ask = () => {
    if (acikOturumSayisi <= 1)
      return onayIste('Çıkış yapılsın mı?', 'Oturumun kapatılacak.', 'Çıkış Yap', () => cikisYap(true), true);
    showAlert(
      'Çıkış',
      `Bu telefonda ${acikOturumSayisi} hesabın açık. Yalnızca bu hesaptan mı çıkmak istiyorsun?`,
      [
        { text: 'Vazgeç', style: 'cancel' },
        {
          text: 'Sadece bu hesaptan çık',
          // The session that was asked about: another one may have come into use meanwhile.
          onPress: () => cikisYap(false, cikisJetonu) || cikisYapilmadiUyarisi(),
        },
        { text: 'Tümünden çık', style: 'destructive', onPress: () => cikisYap(true) },
      ],
    );
  };
  return (
    <Pressable
      role="button"
      onPress={ask}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: pressed ? colors.seciliZemin : colors.card, borderColor: colors.hair },
      ]}
    >
      <PanelText tone="down" style={styles.label}>
        Çıkış Yap
      </PanelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 52, borderWidth: 1, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, fontWeight: '700' },
});
