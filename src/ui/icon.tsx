import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

type Props = ComponentProps<typeof Ionicons>;

export type IconName = Props['name'];

/** A sign of the icon font. To a screen reader it is a letter without a name: what it means stands beside it. */
export const Icon = (props: Props) => <Ionicons aria-hidden {...props} />;
