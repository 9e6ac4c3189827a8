// What the cards that decide what is on air have in common.
import { View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Caption } from '@/ui/text/caption';

export function ReadFailure(props: { text: string; retry: () => void; label?: string }) {
  return (
    <>
      <Muted tone="down">{props.text}</Muted>
      <View style={panelStyles.wrap}>
        <Chip label={props.label ?? 'Tekrar dene'} tone="accent" onPress={props.retry} />
      </View>
    </>
  );
}

/** How much of a text's room is used. It warns once there is none left, if the text can hold no more. */
export function Counter({ length, limit, warns }: { length: number; limit: number; warns?: boolean }) {
  return (
    <Caption tone={warns && length >= limit ? 'down' : 'inkFaint'} style={{ textAlign: 'right' }}>
      {`${length}/${limit}`}
    </Caption>
  );
}
