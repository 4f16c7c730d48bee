const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withMainApplication,
  withPlugins,
} = require('expo/config-plugins');
const { generateImageAsync } = require('@expo/image-utils');

const { groupId, artifactId, version } = require('expo-notifications/expo-module.config.json').android
  .publication;

/** Dependencies of the service below. */
const LIBRARIES = [
  `${groupId}:${artifactId}:${version}`,
  'com.google.firebase:firebase-messaging:25.0.1', // the version that the library above uses
];

const LARGE_ICON = 'notification_large_icon';
const LARGE_ICON_SIZE = 256;

/**
 * The SDK must start before any activity, or it misses pushes. It shows none without two icons; the small one is that
 * of the app's other notifications.
 */
const withStart = (config, { appId, dataCenter }) =>
  withMainApplication(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'moengage',
      src: mod.modResults.contents,
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
      newSrc: `    com.moengage.react.MoEInitializer.initializeDefaultInstance(
      applicationContext,
      com.moengage.core.MoEngage.Builder(this, "${appId}", com.moengage.core.DataCenter.DATA_CENTER_${dataCenter})
        .configureNotificationMetaData(
          com.moengage.core.config.NotificationConfig(R.drawable.notification_icon, R.drawable.${LARGE_ICON})
        )
    )`,
    }).contents;
    return mod;
  });

/** The launcher's icon won't do: it is drawn from layers, and the SDK reads only bitmaps. */
const withLargeIcon = (config) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/res/drawable-nodpi');
      const { source } = await generateImageAsync(
        { projectRoot },
        { src: mod.icon, width: LARGE_ICON_SIZE, height: LARGE_ICON_SIZE },
      );
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, `${LARGE_ICON}.png`), source);
      return mod;
    },
  ]);

const service = (packageName) => `package ${packageName}

import com.google.firebase.messaging.RemoteMessage
import com.moengage.firebase.MoEFireBaseHelper
import com.moengage.pushbase.MoEPushHelper
import expo.modules.notifications.service.ExpoFirebaseMessagingService

/** Android delivers all pushes to a single service, which passes each to the SDK that it is for. */
class PushService : ExpoFirebaseMessagingService() {
  override fun onMessageReceived(remoteMessage: RemoteMessage) {
    if (MoEPushHelper.getInstance().isFromMoEngagePlatform(remoteMessage.data)) {
      MoEFireBaseHelper.getInstance().passPushPayload(applicationContext, remoteMessage.data)
    } else {
      super.onMessageReceived(remoteMessage)
    }
  }

  override fun onNewToken(token: String) {
    MoEFireBaseHelper.getInstance().passPushToken(applicationContext, token)
    super.onNewToken(token)
  }
}
`;

const withPushService = (config) =>
  withPlugins(config, [
    (inner) =>
      withDangerousMod(inner, [
        'android',
        (mod) => {
          const { platformProjectRoot } = mod.modRequest;
          const packageName = mod.android.package;
          const folder = join(platformProjectRoot, 'app/src/main/java', ...packageName.split('.'));
          mkdirSync(folder, { recursive: true });
          writeFileSync(join(folder, 'PushService.kt'), service(packageName));
          return mod;
        },
      ]),
    (inner) =>
      withAppBuildGradle(inner, (mod) => {
        const lines = LIBRARIES.map((library) => `    implementation '${library}'\n`);
        mod.modResults.contents += `\ndependencies {\n${lines.join('')}}\n`;
        return mod;
      }),
    (inner) =>
      withAndroidManifest(inner, (mod) => {
        const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
        const others = [
          'com.moengage.firebase.MoEFireBaseMessagingService',
          'expo.modules.notifications.service.ExpoFirebaseMessagingService',
        ];
        application.service = [
          ...(application.service ?? []),
          {
            $: { 'android:name': '.PushService', 'android:exported': 'false' },
            'intent-filter': [{ action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }] }],
          },
          ...others.map((name) => ({ $: { 'android:name': name, 'tools:node': 'remove' } })),
        ];
        return mod;
      }),
  ]);

module.exports = (config, keys) => withPlugins(config, [[withStart, keys], withLargeIcon, withPushService]);
