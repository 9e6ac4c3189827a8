import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { fixed } from '@/core/theme';
import { panoOkunabilir } from '@/platform/clipboard';
import { Announced } from '@/ui/accessibility/announced';
import { Icon } from '@/ui/icon';
import type { DavetAdimi } from './use-invite-step';

const HATA = '#ff9d8c';

/** Asks for a friend's invite code. */
export function DavetKutusu({ adim, onde }: { adim: DavetAdimi; onde: boolean }) {
  const { kod, hata, not } = adim;
  const bos = adim.gonderim === 'bos';
  const mesaj = hata ?? not;
  // In a browser the keyboard would otherwise pull this page in from the side.
  const tabIndex = onde ? 0 : -1;
  return (
    <View style={styles.kutu}>
      <Text style={styles.etiket}>Davet kodun var mı? (isteğe bağlı)</Text>
      <View style={styles.satir}>
        <TextInput
          aria-label="Davet kodu, isteğe bağlı"
          tabIndex={tabIndex}
          value={kod}
          onChangeText={adim.yaz}
          editable={bos}
          placeholder="K7QM4A"
          placeholderTextColor="rgba(217, 188, 174, 0.55)"
          selectionColor={fixed.goldBright}
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="off"
          textContentType="none"
          importantForAutofill="no"
          spellCheck={false}
          maxLength={9}
          returnKeyType="done"
          maxFontSizeMultiplier={1.5}
          style={[styles.alan, hata !== null && { borderColor: HATA }]}
        />
        {panoOkunabilir && (
          <Pressable
            role="button"
            aria-label="Davet kodunu panodan yapıştır"
            tabIndex={tabIndex}
            disabled={!bos}
            onPress={adim.yapistir}
            style={({ pressed }) => [styles.yapistir, (pressed || !bos) && styles.soluk]}
          >
            <Icon name="clipboard-outline" size={18} color={fixed.goldBright} />
            <Text maxFontSizeMultiplier={1.3} style={styles.yapistirYazisi}>
              Yapıştır
            </Text>
          </Pressable>
        )}
      </View>
      <Announced text={mesaj}>
        {mesaj !== null && <Text style={[styles.mesaj, hata !== null && { color: HATA }]}>{mesaj}</Text>}
      </Announced>
    </View>
  );
}

const styles = StyleSheet.create({
  kutu: {
    marginTop: 20,
    padding: 14,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: 'rgba(227, 194, 104, 0.28)',
    backgroundColor: 'rgba(30, 4, 9, 0.32)',
  },
  etiket: { fontSize: 14, lineHeight: 20, color: fixed.creamDim },
  satir: { flexDirection: 'row', gap: 10, marginTop: 8 },
  alan: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: 'rgba(227, 194, 104, 0.5)',
    backgroundColor: 'rgba(30, 4, 9, 0.45)',
    color: fixed.cream,
    fontSize: 19,
    fontWeight: '700',
    letterSpacing: 3,
  },
  yapistir: {
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: 'rgba(227, 194, 104, 0.5)',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
  },
  soluk: { opacity: 0.55 },
  yapistirYazisi: { fontSize: 14.5, fontWeight: '700', color: fixed.goldBright },
  mesaj: { marginTop: 10, fontSize: 14, lineHeight: 20, color: fixed.cream },
});
