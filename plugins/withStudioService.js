const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const NAME = 'virel.studioservice.StudioService';

/** Declares the service of modules/studio-service, which keeps a studio running in the background. */
module.exports = (config) =>
  withAndroidManifest(
    AndroidConfig.Permissions.withPermissions(config, [
      'android.permission.FOREGROUND_SERVICE',
      'android.permission.FOREGROUND_SERVICE_MICROPHONE',
      'android.permission.FOREGROUND_SERVICE_MEDIA_PLAYBACK',
      'android.permission.POST_NOTIFICATIONS',
      'android.permission.WAKE_LOCK',
    ]),
    (mod) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
      application.service = [
        ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== NAME),
        {
          $: {
            'android:name': NAME,
            'android:exported': 'false',
            'android:foregroundServiceType': 'microphone|mediaPlayback',
            // swiping the app away must close the microphone too
            'android:stopWithTask': 'true',
          },
        },
      ];
      return mod;
    },
  );
