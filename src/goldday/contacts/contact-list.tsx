import { type ComponentType, type Dispatch, type SetStateAction, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Metin, Note, shared } from '@/goldday/text';
import { Announced } from '@/ui/accessibility/announced';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { SearchField } from '@/ui/controls/search-field';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { kisaAdlar, kisiAra, listedekiler, type RehberKisisi, type SecilenKisi } from './book';

export interface ChoiceProps {
  kapat: () => void;
  ekle: (kisiler: SecilenKisi[]) => void;
  /** How many more members fit. */
  kalanHak: number;
  mevcutAdlar: readonly string[];
}

export interface ListProps extends ChoiceProps {
  /** Their ids. */
  picked: readonly string[];
  setPicked: Dispatch<SetStateAction<readonly string[]>>;
}

export function KisiListesi({
  kisiler,
  below,
  picked,
  setPicked,
  kapat,
  ekle,
  kalanHak,
  mevcutAdlar,
}: ListProps & { kisiler: RehberKisisi[]; below: ComponentType | undefined }) {
  const { colors } = useTheme();
  const [search, setSearch] = useState('');
  const found = kisiAra(kisiler, search);
  const listed = listedekiler(kisiler, mevcutAdlar);
  const full = picked.length >= kalanHak;

  const toggle = (id: string) =>
    setPicked((ids) => {
      if (ids.includes(id)) return ids.filter((each) => each !== id);
      return ids.length < kalanHak ? [...ids, id] : ids;
    });
  const add = () => {
    const chosen = kisiler.filter(({ id }) => picked.includes(id));
    ekle(kisaAdlar(chosen, mevcutAdlar));
    kapat();
  };

  const note = full
    ? `En çok ${kalanHak} kişi daha eklenebilir.`
    : `${kisiler.length} kişi · birden fazla seçebilirsin`;

  return (
    <>
      <View style={styles.top}>
        <SearchField placeholder="İsim ya da numara ara" value={search} onChangeText={setSearch} />
        <Announced text={note} atFirst={false}>
          <Note maxFontSizeMultiplier={1.3}>{note}</Note>
        </Announced>
      </View>
      <FlatList
        data={found}
        initialNumToRender={30}
        keyboardShouldPersistTaps="handled"
        style={shared.fill}
        renderItem={({ item }) => (
          <Row
            kisi={item}
            picked={picked.includes(item.id)}
            listed={listed.has(item)}
            full={full}
            toggle={toggle}
          />
        )}
        ListFooterComponent={below}
        ListEmptyComponent={
          <Note size={15} center style={styles.empty}>
            {search ? 'Eşleşen kişi yok' : 'Rehberde kişi yok'}
          </Note>
        }
      />
      <View style={[styles.bar, { borderTopColor: colors.hair }]}>
        <Button
          label={picked.length > 0 ? `${picked.length} kişiyi ekle` : 'Kişi seç'}
          disabled={picked.length === 0}
          onPress={add}
        />
      </View>
    </>
  );
}

interface RowProps {
  kisi: RehberKisisi;
  picked: boolean;
  listed: boolean;
  full: boolean;
  toggle: (id: string) => void;
}

function Row({ kisi, picked, listed, full, toggle }: RowProps) {
  const { colors } = useTheme();
  return (
    <Press
      role="checkbox"
      aria-checked={picked}
      onPress={() => toggle(kisi.id)}
      style={[shared.row, styles.row, picked && { backgroundColor: `${colors.accent}18` }]}
    >
      <Icon
        name={picked ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={picked ? colors.accent : full ? `${colors.inkFaint}55` : colors.inkFaint}
      />
      <View style={shared.fill}>
        <Metin size={16} bold={picked} numberOfLines={1}>
          {kisi.tamAd}
        </Metin>
        {kisi.tel !== undefined && <Note numberOfLines={1}>{kisi.tel}</Note>}
      </View>
      {listed && (
        <Metin size={11} bold tone="goldDim">
          LİSTEDE
        </Metin>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  top: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8, gap: 8 },
  row: { minHeight: 56, paddingHorizontal: 16, paddingVertical: 7, gap: 12 },
  empty: { padding: 32 },
  bar: { borderTopWidth: 1, paddingHorizontal: 16, paddingTop: 12 },
});
