import * as Haptics from 'expo-haptics';
import { quietly } from '@/core/base/async';

// A phone without the motor, or with it switched off, is no failure.

/** A choice moved: another tab, another segment. */
export const hapticSelect = (): void => quietly(Haptics.selectionAsync());

/** Something opened or took hold. */
export const hapticOpen = (): void => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium));

/** Something was saved or sent. */
export const hapticSuccess = (): void =>
  quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success));

/** Something was put on a list. */
export const hapticAdd = (): void => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light));

/** Something was refused or taken away. */
export const hapticWarning = (): void =>
  quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning));
