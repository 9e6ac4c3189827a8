import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

// The least that can be done with a key: one text shows its digit.
function Page() {
  const [text, setText] = useState('');
  return (
    <View>
      <Text testID="entry">{text || '0'}</Text>
      <Pressable role="button" aria-label="7" onPress={() => setText((typed) => `${typed}7`)}>
        <Text>+</Text>
      </Pressable>
    </View>
  );
}

registerRootComponent(Page);
