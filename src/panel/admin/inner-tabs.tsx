import { SegmentBar } from '@/ui/controls/segment-bar';
import { useTheme } from '@/ui/theme';

interface Props<Key extends string> {
  /** `nokta`: something is waiting there. */
  items: readonly { key: Key; label: string; nokta?: boolean }[];
  value: Key;
  onChange: (key: Key) => void;
}

/** The second level of the panel's tabs. */
export function IcSekme<Key extends string>({ items, value, onChange }: Props<Key>) {
  const { colors } = useTheme();
  const segments = items.map(({ key, label, nokta }) => ({
    key,
    label,
    dot: nokta,
    spoken: nokta ? `${label}, bekleyen var` : undefined,
  }));
  return <SegmentBar ground={colors.appBg} segments={segments} selected={value} onSelect={onChange} />;
}
