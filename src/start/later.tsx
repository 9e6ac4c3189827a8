import type { ComponentType } from 'react';
import * as screens from './screens';

/** A screen that the start does without. A phone carries them all, and runs a screen's code when its route opens. */
// biome-ignore lint/performance/noDynamicNamespaceImportAccess: every one of them has a route
export const later = (name: keyof typeof screens): ComponentType => screens[name];

/** Only a browser has to fetch them. */
export function fetchLaterScreens(): void {}
