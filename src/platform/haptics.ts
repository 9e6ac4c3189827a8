import * as Haptics from 'expo-haptics';
import { quietly } from '@/core/base/async';

// A phone without the motor, or with it switched off, is no failure.

/** A choice moved: another tab, another segment. */
export const hafifTitresim = (): void => quietly(Haptics.selectionAsync());

/** Something opened or took hold. */
export const ortaTitresim = (): void => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium));

/** Something was saved or sent. */
export const basariTitresimi = (): void =>
  quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success));

/** Something was put on a list. */
export const darbeTitresimi = (): void => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light));

/** Something was refused or taken away. */
export const uyariTitresimi = (): void =>
  quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning));
