import { type ReactNode, useEffect } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Press } from '@/ui/controls/press';
import { SheetFrame, type SheetFrameProps, SheetLayer, type SheetLayerProps } from '@/ui/sheet/sheet-frame';
import { FittingText } from '@/ui/text/fitting-text';
import { type FrRenkleri, useFR } from './colors';
import { Simge } from './icon';
import { OLCEK, SERIF } from './type';

type Given = 'background' | 'tapBeside' | 'grabBar' | 'label';

/** A slip beside the sheet must not cost a typed price: the veil is no control. */
const look = (fr: FrRenkleri) =>
  ({
    tapBeside: 'nothing',
    background: fr.kart,
    veil: fr.perde,
    grabBar: fr.tutamac,
    maxHeight: 1,
    bottomSpace: 12,
  }) as const;

/** The frame of all the tool's sheets. `locked` refuses the back action; give it to the header too. */
export function ToolSheet({ contentStyle, ...frame }: Omit<SheetFrameProps, Given> & { label: string }) {
  // A field on the page keeps its keyboard through a tap on a button. No sheet here has a use for it, or room.
  useEffect(() => {
    if (frame.open) Keyboard.dismiss();
  }, [frame.open]);
  return <SheetFrame {...look(useFR())} {...frame} contentStyle={[styles.content, contentStyle]} />;
}

/** A second sheet in the window of the first: its `overlay`. */
export function ToolSheetLayer({ contentStyle, ...layer }: Omit<SheetLayerProps, Given> & { label: string }) {
  return (
    <SheetLayer
      {...look(useFR())}
      veil="rgba(51, 25, 31, 0.35)"
      maxHeight={0.96}
      bottomSpace={16}
      {...layer}
      contentStyle={[styles.content, contentStyle]}
    />
  );
}

const LEAVING_MS = 450;

/** A phone shows no second window while a sheet is still leaving. The step is kept even if its screen goes meanwhile. */
export const afterSheetLeft = (step: () => void): void => void setTimeout(step, LEAVING_MS);

interface CloseProps {
  onClose: () => void;
  locked?: boolean;
}

function CloseButton({ onClose, locked = false }: CloseProps) {
  const fr = useFR();
  return (
    <Press
      spoken="Kapat"
      disabled={locked}
      onPress={onClose}
      style={[styles.close, { backgroundColor: fr.tusZemin }]}
    >
      <Simge ad="kapat" boyut={18} renk={fr.ad} />
    </Press>
  );
}

interface HeaderProps extends CloseProps {
  title: string;
  subtitle?: string;
  /** A line under it, for content that scrolls away there. */
  ruled?: boolean;
  /** Buttons between the title and "Kapat". */
  children?: ReactNode;
}

export function ToolSheetHeader({ title, subtitle, ruled, children, ...close }: HeaderProps) {
  const fr = useFR();
  return (
    <View style={[styles.header, ruled && { borderBottomWidth: 1, borderBottomColor: fr.cizgi }]}>
      <View style={styles.titles}>
        <FittingText role="heading" maxFontSizeMultiplier={OLCEK} style={[styles.title, { color: fr.ad }]}>
          {title}
        </FittingText>
        {subtitle ? <Text style={[styles.subtitle, { color: fr.soluk }]}>{subtitle}</Text> : null}
      </View>
      {children}
      <CloseButton {...close} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, gap: 10 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  titles: { flex: 1, gap: 1 },
  title: { fontFamily: SERIF, fontSize: 22, fontWeight: '700' },
  subtitle: { fontSize: 13.5 },
  close: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
