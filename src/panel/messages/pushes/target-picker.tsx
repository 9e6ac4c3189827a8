import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { duzMetin } from '@/core/text/server-text';
import { trSade } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { paketOf } from '@/panel/kit/membership';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { SearchField } from '@/ui/controls/search-field';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { BILDIRIM_HEDEFLERI, type Hedef, hedefAdi } from './rules';

/** With hundreds of members the list would be many screens long. */
const LISTED = 12;

interface Props {
  hedef: Hedef | null;
  kuyumcular: AdminKuyumcuKaydi[];
  disabled: boolean;
  onChange: (hedef: Hedef | null) => void;
}

export function HedefSecici({ hedef, kuyumcular, disabled, onChange }: Props) {
  const { products } = useApp();
  const { colors } = useTheme();
  const [open, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const found = kuyumcular.filter(({ name }) => trSade(duzMetin(name)).includes(trSade(search.trim())));

  function hedefSec(next: Hedef | null) {
    onChange(next);
    setOpen(false);
  }
  const chip = (yol: string, label: string, detail?: string) => (
    <Chip
      key={yol}
      role="radio"
      look="edge"
      label={label}
      after={detail !== undefined && <Muted tone="inkFaint">{detail}</Muted>}
      selected={hedef?.yol === yol}
      disabled={disabled}
      // On a narrow phone the detail goes under the name.
      style={styles.target}
      onPress={() => hedefSec({ yol, ad: hedefAdi(yol, products, kuyumcular) })}
    />
  );

  return (
    <>
      <Press
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(!open)}
        style={[panelStyles.row, styles.selector, { borderColor: hedef ? fixed.gold : colors.hair }]}
      >
        <Muted tone={hedef ? 'ink' : 'inkDim'} style={[panelStyles.grow, hedef && panelStyles.bold]}>
          {hedef?.ad ?? 'Yönlendirme yok — uygulama açılır'}
        </Muted>
        <PanelText aria-hidden tone="inkFaint" style={panelStyles.rowDetail}>
          {open ? '▲' : '▼'}
        </PanelText>
      </Press>
      {open && (
        <View style={[styles.picker, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
          <View style={panelStyles.wrap}>
            <Chip label="Yönlendirme yok" disabled={disabled} onPress={() => hedefSec(null)} />
          </View>
          <Caption>EKRAN</Caption>
          <View style={panelStyles.wrap}>
            {BILDIRIM_HEDEFLERI.filter(({ genis }) => !genis).map(({ yol, ad }) => chip(yol, ad))}
          </View>
          {products.length > 0 && (
            <>
              <Caption>ÜRÜN SAYFASI</Caption>
              <View style={panelStyles.wrap}>
                {products.map(({ code, name }) => chip(`/urun/${code}`, name))}
              </View>
            </>
          )}
          <Caption>KUYUMCU SAYFASI</Caption>
          {kuyumcular.length > LISTED && (
            <SearchField
              placeholder="Kuyumcu ara…"
              editable={!disabled}
              value={search}
              onChangeText={setSearch}
            />
          )}
          <View style={panelStyles.wrap}>
            {kuyumcular.length === 0 && <Muted tone="inkFaint">Yönlendirilecek üye kuyumcu yok.</Muted>}
            {found
              .slice(0, LISTED)
              .map((uye) =>
                chip(
                  `/magaza/${uye.id}`,
                  `💍 ${duzMetin(uye.name)}`,
                  paketOf(uye) === 'premium' ? '  · mağaza sayfası' : '  · rehber kaydı',
                ),
              )}
            {found.length > LISTED && (
              <Muted tone="inkFaint">{`… ve ${found.length - LISTED} kuyumcu daha: adını yaz.`}</Muted>
            )}
          </View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  target: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  selector: { minHeight: 48, borderWidth: 1, borderRadius: 12, paddingHorizontal: 14, paddingVertical: 6 },
  picker: { gap: 10, borderWidth: 1, borderRadius: 12, padding: 10 },
});
