const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** The app asks for no location to find instruments. Without the flag android would hide them all. */
const scanPermission = {
  $: {
    'android:name': 'android.permission.BLUETOOTH_SCAN',
    'android:usesPermissionFlags': 'neverForLocation',
  },
};

/** Android only tells whether an address can be opened when its kind stands in the manifest. */
const openedOutside = ['mailto', 'tel'].map((scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
}));

/** Released apps reach only `https://` addresses, unless the services that this one is built for have no such. */
const reachesPlainHttp = () => process.env.EXPO_PUBLIC_SERVICES_URL?.startsWith('http:') ?? false;

/** Android 16 turns tablets whatever `orientation` says, and the app's pages are drawn for upright ones. */
const staysUpright = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
};

/** What `app.json` has no words for. */
module.exports = (config) =>
  withAndroidManifest(config, (withManifest) => {
    const { manifest } = withManifest.modResults;
    manifest['uses-permission'] = [...(manifest['uses-permission'] ?? []), scanPermission];
    manifest.queries = [...(manifest.queries ?? []), { intent: openedOutside }];
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(withManifest.modResults);
    application.$['android:usesCleartextTraffic'] = String(reachesPlainHttp());
    // None of the app's languages is written from right to left. Phones in such a language would mirror its pages.
    application.$['android:supportsRtl'] = 'false';
    application.property = [...(application.property ?? []), staysUpright];
    return withManifest;
  });
