import type { ExportedConfig } from 'expo/config-plugins';
import withOpening from './android-opening';

const ACTIVITY = `class MainActivity : ReactActivity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
  }
}
`;

// `expo prebuild --no-clean` keeps what was set up there by hand, like the key that signs the app.
test('a project that is written once more over the old one still builds', async () => {
  const config: ExportedConfig = withOpening({ name: '', slug: '' });
  const write = config.mods!.android!.mainActivity!;
  const written = async (contents: string) => {
    const { modResults } = await write({ modRequest: {}, modResults: { contents } } as never);
    return (modResults as unknown as { contents: string }).contents;
  };
  const once = await written(ACTIVITY);
  expect(once).toContain('override fun onNewIntent(');
  expect(await written(once)).toBe(once);
});
