import { expect } from '@playwright/test';
import { test } from './projects';

const MAIN = 'android/app/src/main';

test('both widgets are declared, can be resized and are updated, and their tap finds the app', ({
  projects,
}) => {
  for (const [name, label] of Object.entries({
    FiyatWidget: 'Tolvaz Altın Fiyatları',
    DovizWidget: 'Döviz · Gümüş',
  })) {
    expect(projects.manifest).toMatch(
      new RegExp(`<receiver android:name=".widget.${name}"[^>]*android:label="${label}"`),
    );
    const provider = projects.read(`${MAIN}/res/xml/widgetprovider_${name.toLowerCase()}.xml`).toString();
    expect(provider).toContain('android:resizeMode="horizontal|vertical"');
    expect(provider).toContain('android:updatePeriodMillis="1800000"');
    expect(Number(/minHeight="(\d+)dp"/.exec(provider)?.[1])).toBeGreaterThanOrEqual(76 + 3 * 26);
    expect(projects.read(`${MAIN}/res/drawable/${name.toLowerCase()}_preview.png`).length).toBeGreaterThan(0);
  }
  expect(projects.read(`${MAIN}/assets/fonts/Cinzel_700Bold.ttf`).length).toBeGreaterThan(0);
  expect(projects.manifest).toContain('android:scheme="tavumobil"');
});

test('a release build keeps what starts the drawing of a widget', ({ projects }) => {
  expect(projects.read('android/app/proguard-rules.pro').toString()).toContain(
    '-keep class * extends androidx.work.InputMerger { <init>(); }',
  );
});
