import { ExpoRoot } from 'expo-router';
import { ctx } from 'expo-router/_ctx';

/** `afresh`: whatever link once opened the app, it begins on the first tab. */
export const Router = ({ afresh }: { afresh: boolean }) => (
  <ExpoRoot context={ctx} location={afresh ? '/' : undefined} />
);
