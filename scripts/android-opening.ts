// Android closes apps in the background, and keeps their place among the recent ones. Both React Native and the package for
// notifications then mistake what opens the app again:
// - A link or a push comes before they are ready for it, and they forget it: the app would open on the prices.
// - Opened by its icon or from the recent ones, the app would show once more what the link or push of its first start had
//   led to.
import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const START = `    super.onCreate(null)
  }
`;

const MENDED_START = `    // What it was first started with has been shown. Who left it by the back button has no state saved.
    val fromRecents = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || fromRecents) intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
${START}
  private var hasBeenInFront = false

  override fun onResume() {
    super.onResume()
    hasBeenInFront = true
  }

  override fun onNewIntent(intent: android.content.Intent) {
    if (!hasBeenInFront) {
      // From here React Native takes the link, once it is ready.
      setIntent(intent)
      expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onCreate(this, null)
    }
    super.onNewIntent(intent)
  }
`;

const withOpening: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(START)) throw new Error('The main activity no longer starts as it did');
    if (!contents.includes(MENDED_START)) mod.modResults.contents = contents.replace(START, MENDED_START);
    return mod;
  });

export default withOpening;
