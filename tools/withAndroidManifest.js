const { withAndroidManifest } = require('expo/config-plugins');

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

/** What `app.json` has no words for. */
module.exports = (config) =>
  withAndroidManifest(config, (withManifest) => {
    const { manifest } = withManifest.modResults;
    manifest['uses-permission'] = [...(manifest['uses-permission'] ?? []), scanPermission];
    manifest.queries = [...(manifest.queries ?? []), { intent: openedOutside }];
    return withManifest;
  });
