import { useEffect } from 'react';
import { Image, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { gorsel } from '@/core/api/images';
import { centreAt, type ZoomFrame, zoomGestures } from './zoom';

/** A photo that can be pinched, tapped twice and, once enlarged, moved. */
export function ZoomFoto({ uri, en, boy, yakin, setYakin, setPinching }: ZoomFrame & { uri: string }) {
  const olcek = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const sonOlcek = useSharedValue(1);
  const zoom = { olcek, x, y, sonOlcek };

  // The gallery can end the zoom too, and a photo that may not be moved must not stay enlarged.
  useEffect(() => {
    if (!yakin && sonOlcek.get() > 1) centreAt(zoom, 1);
  }, [yakin]);

  // A photo that is replaced under the fingers never hears the end of its pinch.
  useEffect(() => () => setPinching(false), [setPinching]);

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: olcek.get() }],
  }));
  const frame = { width: en, height: boy };
  return (
    // The frame takes the touches and stays where it is: measured on the moving photo, a finger's way would be scaled.
    <GestureDetector
      gesture={zoomGestures(zoom, { en, boy, yakin, setYakin, setPinching })}
      touchAction={yakin ? 'none' : 'pan-x'}
    >
      <View collapsable={false} style={frame}>
        <Animated.View testID="zoom-photo" style={moved}>
          <Image source={{ uri: gorsel(uri, 1200) }} resizeMode="contain" style={frame} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
