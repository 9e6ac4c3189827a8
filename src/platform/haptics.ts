import * as Haptics from 'expo-haptics';
import { sessizce } from '@/core/base/async';

// A phone without the motor, or with it switched off, is no failure.

/** A choice moved: another tab, another segment. */
export const hafifTitresim = (): void => sessizce(Haptics.selectionAsync());

/** Something opened or took hold. */
export const ortaTitresim = (): void => sessizce(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium));

/** Something was saved or sent. */
export const basariTitresimi = (): void =>
  sessizce(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success));
