import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { useApp } from '@/shell/state/use-app';

export type Sayfa = 'altin' | 'doviz' | 'piyasa';

/** The page of the prices tab that is shown, chosen by a tap or by the link parameter `sekme`. */
export function usePage() {
  const { jewelerToken, yonetimHesabi, oturumYuklendi } = useApp();
  const piyasaAcik = jewelerToken !== null && !yonetimHesabi;
  const navigation = useNavigation<{ setParams(params: { sekme: undefined }): void }>();
  // A link that names it twice gives a list, a new one at every drawing; as a text it names no page and is used up.
  const sekme = useLocalSearchParams<{ sekme?: string | string[] }>().sekme?.toString();
  // A link that starts the app is there before the jeweler's session has been read.
  const waits = sekme === 'piyasa' && !oturumYuklendi;
  const [seen, setSeen] = useState<string>();
  const [chosen, sec] = useState<Sayfa>('altin');

  // Chosen while drawing, not afterwards: a link opens on its page without showing another one first.
  if (sekme !== seen && !waits) {
    setSeen(sekme);
    if (sekme === 'altin' || sekme === 'doviz' || (sekme === 'piyasa' && piyasaAcik)) sec(sekme);
  }
  if (chosen === 'piyasa' && !piyasaAcik) sec('altin');

  useEffect(() => {
    if (!sekme || waits) return;
    try {
      // Used up, so that the same link works again.
      navigation.setParams({ sekme: undefined });
    } catch {
      // The page is already chosen; only a second link of the same kind would be missed.
    }
  }, [sekme, waits, navigation]);

  return { sayfa: chosen === 'piyasa' && !piyasaAcik ? 'altin' : chosen, sec, piyasaAcik };
}
