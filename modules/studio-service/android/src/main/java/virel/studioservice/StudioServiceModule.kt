package virel.studioservice

import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class StudioServiceModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("StudioService")

    // not startForegroundService, which crashes the app if a stop overtakes the start
    Function("start") { isPlaying: Boolean, title: String, text: String ->
      context.startService(
        Intent(context, StudioService::class.java)
          .putExtra(StudioService.IS_PLAYING, isPlaying)
          .putExtra(StudioService.TITLE, title)
          .putExtra(StudioService.TEXT, text)
      )
      Unit
    }

    Function("stop") {
      context.stopService(Intent(context, StudioService::class.java))
      Unit
    }

    // after a reload, the app's code no longer knows about the studio
    OnDestroy {
      appContext.reactContext?.let { it.stopService(Intent(it, StudioService::class.java)) }
    }
  }
}
