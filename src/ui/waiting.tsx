import { ActivityIndicator, type ActivityIndicatorProps, View } from 'react-native';

interface Props extends Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'> {
  /** What a screen reader says. On phones the spinner itself lets no `aria-label` through. */
  spoken: string;
}

export function Waiting({ spoken, style, ...look }: Props) {
  return (
    <View accessible role="progressbar" aria-label={spoken} style={style}>
      <ActivityIndicator aria-hidden {...look} />
    </View>
  );
}
