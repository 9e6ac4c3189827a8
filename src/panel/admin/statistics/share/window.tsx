import { useRef } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { istatistikV2Al } from '@/core/api/admin/operations';
import { DAY_MS } from '@/core/base/clock';
import { fixed, palette } from '@/core/theme';
import { paylasimBitti } from '@/panel/kit/dialogs';
import { captureView } from '@/platform/media/capture';
import { paylasiliyor } from '@/platform/one-share';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { SITE, STORY_CIKTI, STORY_H, STORY_W } from '@/ui/picture/canvas';
import { useKartFontlari } from '@/ui/picture/fonts';
import { shareImage } from '@/ui/picture/share-image';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Window } from '@/ui/sheet/window';
import { Theme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { type IstatistikOlcumu, kurulum, olcumZamani } from '../history';
import { POST_SIZE, PostImage } from '../images/post';
import { gramSatisi, storyPropsKur } from '../images/story-props';
import { storySablonuBul } from '../images/templates';
import { FigureChoices, Hint, TemplateChips } from './controls';
import { Preview } from './preview';
import type { ShareChoices } from './use-choices';

interface Props {
  onClose: () => void;
  veri: IstatistikOlcumu;
  choices: ShareChoices;
}

const STORY_SIZE = { width: STORY_W, height: STORY_H };

/** The figures as an image for social media: chosen, looked at and handed to the share sheet. It is dark in both looks. */
export function ShareWindow({ open, ...props }: Props & { open: boolean }) {
  return (
    <Window open={open} onClose={props.onClose}>
      <Theme colors={palette.dark}>
        <Content {...props} />
      </Theme>
    </Window>
  );
}

function Content({ onClose, veri, choices }: Props) {
  const { products } = useApp();
  const etiket = usePriceLabel();
  const insets = useWindowInsets();
  const fontsReady = useKartFontlari();
  const now = useNow();
  const image = useRef<ViewInstance>(null);
  const sharing = useStore(paylasiliyor);

  const template = storySablonuBul(choices.sablon);
  const waiting = !!template && !fontsReady;
  const cihaz = istatistikV2Al(veri)?.cihaz;
  const story = storyPropsKur({
    kip: cihaz ? choices.kip : 'toplam',
    yuvarla: choices.yuvarla,
    toplam: cihaz ? cihaz.toplam : kurulum(veri),
    aktif30g: cihaz?.aktif30g ?? 0,
    gramSatis: gramSatisi(products, etiket),
    tarih: new Date(now),
  });

  const share = async () => {
    const result = await shareImage({
      capture: () => captureView(image.current, template && STORY_CIKTI),
      title: 'İstatistiği paylaş',
      // Closed meanwhile: nothing goes out any more.
      izinli: () => image.current !== null,
    });
    paylasimBitti(result, onClose);
  };

  return (
    <View style={[styles.window, { paddingTop: insets.top + 12, paddingBottom: insets.bottom + 14 }]}>
      <TemplateChips choices={choices} />
      {template && <FigureChoices choices={choices} detailed={!!cihaz} story={story} />}
      <Preview ref={image} size={template ? STORY_SIZE : POST_SIZE} waiting={waiting}>
        {template ? <template.Bilesen {...story} /> : <PostImage devices={story.toplam} now={now} />}
      </Preview>
      {template && (
        <Hint>
          Instagram’da yazılı adres tıklanmaz: story’ye “Bağlantı” çıkartması ekleyip{' '}
          <Text style={styles.site}>{SITE}</Text> yazın.
        </Hint>
      )}
      {now - veri.guncellendi > DAY_MS && (
        <Hint style={styles.stale}>
          Kullanıcı sayısı {olcumZamani(veri.guncellendi, now)} ölçümünden — güncel sayı için önce “↻ Yenile”.
        </Hint>
      )}
      <View style={styles.buttons}>
        <Button look="outlined" tone="ink" label="Kapat" onPress={onClose} style={styles.button} />
        <Button
          look="gold"
          label="Paylaş"
          busy={sharing}
          disabled={waiting}
          dim={{ disabled: 0.5 }}
          onPress={share}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Dark enough that the page behind does not shine through the notes.
  window: { flex: 1, gap: 10, paddingHorizontal: 16, backgroundColor: 'rgba(0,0,0,0.95)' },
  site: { fontWeight: '700', color: fixed.goldBright },
  stale: { color: fixed.goldBright },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
});
