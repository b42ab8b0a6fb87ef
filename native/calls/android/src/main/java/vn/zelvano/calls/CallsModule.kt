package vn.zelvano.calls

import android.content.Context
import android.content.Intent
import androidx.core.content.ContextCompat
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Without a service Android closes the microphone as soon as the customer looks at another app. */
class CallsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Calls")

    Function("startTalk") { title: String -> start(title) }
    Function("endTalk") { stop() }
  }

  private val context: Context?
    get() = appContext.reactContext

  private fun start(title: String) {
    val context = this.context ?: return
    val intent = Intent(context, CallService::class.java).putExtra(CallService.TITLE, title)
    ContextCompat.startForegroundService(context, intent)
  }

  private fun stop() {
    context?.let { it.stopService(Intent(it, CallService::class.java)) }
  }
}
