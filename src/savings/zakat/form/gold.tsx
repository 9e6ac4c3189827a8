import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Caption } from '@/ui/text/caption';
import { TouchRest } from '@/ui/touch-rest';
import { newId } from '../../ids';
import { layout, Words } from '../../kit/texts';
import { Tick } from '../../kit/tick';
import { miktarYaz } from '../../numbers';
import { AYARLAR, hasOran, MILYEM } from '../../valuation';
import { type GirdiDegistir, gramMetni, gramOku, gramYaz, YENI_ALTIN, type ZekatAltini } from '../inputs';
import { Section } from '../section';

interface Props {
  altinlar: ZekatAltini[];
  ziynetDahil: boolean;
  haricZiynetDeger: number;
  change: GirdiDegistir;
}

export function GoldSection({ altinlar, ziynetDahil, haricZiynetDeger, change }: Props) {
  const changeList = (apply: (list: ZekatAltini[]) => ZekatAltini[]) =>
    change((girdi) => ({ ...girdi, altinlar: apply(girdi.altinlar) }));
  const altinEkle = () => {
    const altin = { id: newId(Date.now()), ...YENI_ALTIN };
    changeList((list) => [...list, altin]);
  };
  const altinGuncelle = (id: string, fields: Partial<ZekatAltini>) =>
    changeList((list) => list.map((altin) => (altin.id === id ? { ...altin, ...fields } : altin)));
  const altinSil = (id: string) => changeList((list) => list.filter((altin) => altin.id !== id));
  return (
    <Section
      title="Altınlarım"
      note="Gramı ve ayarı gir; saf altın (has) karşılığına çevrilir. Zekat metalin has içeriği üzerinden hesaplanır."
    >
      {/* A card that comes or goes moves the others: a second tap would delete the next one too. */}
      <TouchRest since={altinlar.length} style={styles.cards}>
        {altinlar.map((altin, index) => (
          <GoldCard
            key={altin.id}
            altin={altin}
            name={altinlar.length > 1 ? `${index + 1}. altın` : 'Altın'}
            onChange={(fields) => altinGuncelle(altin.id, fields)}
            onDelete={() => altinSil(altin.id)}
          />
        ))}
        <Button label="+ Altın ekle" spoken="Altın ekle" look="dashed" onPress={altinEkle} />
      </TouchRest>
      {altinlar.some(({ ziynet, gram }) => ziynet && gram > 0) && (
        <Card look="gold" style={styles.tight}>
          <Tick
            text="Kullandığım takıları da hesaba kat"
            checked={ziynetDahil}
            onChange={(checked) => change((girdi) => ({ ...girdi, ziynetDahil: checked }))}
          />
          <Words kind="note">
            Kullanımdaki ziynet eşyasının zekata tabi olup olmadığı mezheplere göre değişir. Hanefî görüşünde
            tabidir; bazı mezheplerde şahsi kullanımdaki takı istisna sayılır. Bu yüzden karar sana bırakıldı
            — tereddüt edersen müftülüğe danış.
            {!ziynetDahil && haricZiynetDeger > 0 && (
              <Words kind="note" tone="down">{`\n\nHesap dışı tutulan: ${formatTL(haricZiynetDeger)}`}</Words>
            )}
          </Words>
        </Card>
      )}
    </Section>
  );
}

interface CardProps {
  altin: ZekatAltini;
  /** Tells the cards apart for a screen reader. */
  name: string;
  onChange: (fields: Partial<ZekatAltini>) => void;
  onDelete: () => void;
}

function GoldCard({ altin: { gram, ayar, ziynet = false }, name, onChange, onDelete }: CardProps) {
  const [typed, setTyped] = useState<string | null>(null);
  const has = gram * hasOran(ayar);
  const type = (text: string) => {
    const cleaned = gramMetni(text);
    setTyped(cleaned);
    onChange({ gram: gramOku(cleaned) });
  };
  return (
    <Card style={styles.tight}>
      <Field
        label="GRAM"
        aria-label={`${name}, gram`}
        keyboardType="decimal-pad"
        placeholder="0"
        value={typed ?? (gram > 0 ? miktarYaz(gram) : '')}
        onChangeText={type}
      />
      <Caption style={styles.second}>AYAR</Caption>
      <View style={layout.wrap}>
        {AYARLAR.map((choice) => (
          <Chip
            key={choice}
            role="button"
            even
            look="gold"
            label={String(choice)}
            spoken={`${name}, ${choice} ayar`}
            selected={choice === ayar}
            onPress={() => onChange({ ayar: choice })}
          />
        ))}
      </View>
      <View style={layout.row}>
        <View style={layout.fill}>
          <Tick
            text="Kullandığım takı"
            checked={ziynet}
            onChange={(checked) => onChange({ ziynet: checked })}
          />
        </View>
        <Button
          label="Sil"
          spoken={`${name} kalemini sil`}
          look="text"
          low
          tone="down"
          onPress={onDelete}
          style={layout.word}
        />
      </View>
      {has > 0 && (
        <Words kind="note" tone="accent">{`${gramYaz(has)} gr has · ${MILYEM[ayar] ?? '—'} milyem`}</Words>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ cards: { gap: 10 }, tight: { gap: 6 }, second: { marginTop: 6 } });
