import { Cinzel_700Bold } from '@expo-google-fonts/cinzel/700Bold';
import { CormorantGaramond_600SemiBold_Italic } from '@expo-google-fonts/cormorant-garamond/600SemiBold_Italic';
import { CormorantGaramond_700Bold } from '@expo-google-fonts/cormorant-garamond/700Bold';
import { IBMPlexMono_500Medium } from '@expo-google-fonts/ibm-plex-mono/500Medium';
import { IBMPlexMono_700Bold } from '@expo-google-fonts/ibm-plex-mono/700Bold';
import { loadAsync } from 'expo-font';
import { useEffect } from 'react';
import { quietly, singleFlight } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { useStore } from '@/ui/use-store';

/** Weight and style come with the family: a text that also asks for bold would get a false bold. */
const families = () => ({
  KartSerif: CormorantGaramond_700Bold,
  KartSerifItalik: CormorantGaramond_600SemiBold_Italic,
  KartCinzel: Cinzel_700Bold,
  KartMono: IBMPlexMono_700Bold,
  KartMonoOrta: IBMPlexMono_500Medium,
});

const ready = createStore(false);

/** One run for all: in a browser a second one would call faces ready that are still on their way. */
const load = singleFlight(() => loadAsync(families()).finally(() => ready.set(true)));

/**
 * Loads the faces of the share cards. True once the cards can be drawn, with them or without: after a failure they
 * come in another face, and the next screen that needs them tries again.
 */
export function useKartFontlari(): boolean {
  useEffect(() => quietly(load()), []);
  return useStore(ready);
}
