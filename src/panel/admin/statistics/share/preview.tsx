import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { fixed } from '@/core/theme';
import type { PictureSize } from '@/platform/media/capture';
import { Waiting } from '@/ui/waiting';

interface Props {
  /** The image at its own size, whatever the preview makes of it. */
  ref: Ref<ViewInstance>;
  size: PictureSize;
  waiting: boolean;
  children: ReactNode;
}

/** Takes the room that is left, and shows the image as large as fits. */
export function Preview({ ref, size, waiting, children }: Props) {
  const [width, setWidth] = useState<number>();
  const [height, setHeight] = useState<number>();
  const scale =
    width === undefined || height === undefined
      ? 1
      : Math.max(0.3, Math.min(1, width / size.width, height / size.height));
  return (
    <View
      style={[styles.centred, styles.area]}
      onLayout={({ nativeEvent: { layout } }) => {
        setWidth(layout.width);
        setHeight(layout.height);
      }}
    >
      {waiting ? (
        <Waiting spoken="Yükleniyor" size="large" color={fixed.goldBright} />
      ) : (
        <View style={[styles.centred, { width: size.width * scale, height: size.height * scale }]}>
          <View style={[size, { transform: [{ scale }] }]}>
            <View ref={ref} collapsable={false} style={size}>
              {children}
            </View>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
