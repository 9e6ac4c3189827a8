import { cikisYapilmadiUyarisi, onayIste } from '@/panel/kit/dialogs';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';

/** Logs out of the account in use, or of everything on the phone. */
export function CikisKarti() {
  const { acikOturumSayisi, cikisJetonu, cikisYap } = useApp();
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
    // As round as the cards that it stands among.
    <Button
      look="outlined"
      tone="down"
      label="Çıkış Yap"
      onPress={ask}
      style={{ minHeight: 52, borderRadius: 16 }}
    />
  );
}
