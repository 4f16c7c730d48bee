package virel.studioservice

import android.Manifest
import android.app.Notification
import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.PackageManager
import android.content.pm.ServiceInfo
import android.os.IBinder
import android.os.PowerManager
import android.util.Log
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat
import androidx.core.content.ContextCompat
import com.facebook.react.ReactApplication
import com.facebook.react.bridge.Arguments
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext

/** Lets the app keep its microphone, sound, network and timers while it is in the background. */
class StudioService : Service() {
  private var stopTimers: (() -> Unit)? = null

  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    try {
      ServiceCompat.startForeground(this, NOTIFICATION, makeNotification(intent), getType(intent))
      if (stopTimers == null) stopTimers = keepTimers()
    } catch (error: RuntimeException) {
      // Android doesn't allow it once the app is in the background
      Log.w("StudioService", error)
      stopSelf()
    }
    return START_NOT_STICKY
  }

  override fun onDestroy() {
    stopTimers?.invoke()
    super.onDestroy()
  }

  /** React Native pauses the timers of an app in the background unless a headless task is running. */
  private fun keepTimers(): (() -> Unit)? {
    val react = (application as ReactApplication).reactHost?.currentReactContext ?: return null
    val tasks = HeadlessJsTaskContext.getInstance(react)
    val task = tasks.startTask(HeadlessJsTaskConfig(TASK, Arguments.createMap(), 0, true))
    val wakeLock = getSystemService(PowerManager::class.java)
      .newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "virel:studio")
    wakeLock.acquire()
    return {
      tasks.finishTask(task)
      wakeLock.release()
    }
  }

  /** Android refuses the type "microphone" to an app without the permission to record. */
  private fun getType(intent: Intent?): Int {
    val mayRecord = ContextCompat.checkSelfPermission(this, Manifest.permission.RECORD_AUDIO) ==
      PackageManager.PERMISSION_GRANTED
    return if (mayRecord && intent?.getBooleanExtra(IS_PLAYING, false) == true) {
      ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
    } else {
      ServiceInfo.FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK
    }
  }

  private fun makeNotification(intent: Intent?): Notification {
    NotificationManagerCompat.from(this).createNotificationChannel(
      NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
        .setName("Studio")
        .build()
    )
    val openApp = packageManager.getLaunchIntentForPackage(packageName)?.let {
      PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE)
    }
    return NotificationCompat.Builder(this, CHANNEL)
      .setContentTitle(intent?.getStringExtra(TITLE))
      .setContentText(intent?.getStringExtra(TEXT))
      .setSmallIcon(R.drawable.studio_service)
      .setContentIntent(openApp)
      .setCategory(NotificationCompat.CATEGORY_SERVICE)
      .setForegroundServiceBehavior(NotificationCompat.FOREGROUND_SERVICE_IMMEDIATE)
      .setOngoing(true)
      .build()
  }

  companion object {
    const val IS_PLAYING = "isPlaying"
    const val TITLE = "title"
    const val TEXT = "text"
    /** Registered by src/platform/foreground/studioService.ts. */
    private const val TASK = "StudioService"
    private const val CHANNEL = "studio"
    private const val NOTIFICATION = 4711
  }
}
