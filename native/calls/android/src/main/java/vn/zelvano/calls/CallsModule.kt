package vn.zelvano.calls

import android.content.Context
import android.content.Intent
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Calls while the customer looks elsewhere: one that rings, and one that goes on. */
class CallsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Calls")

    Events("answer", "decline")

    OnStartObserving { CallNotice.listen { event, payload -> sendEvent(event, mapOf("payload" to payload)) } }
    OnStopObserving { CallNotice.listen(null) }
    OnDestroy { CallNotice.listen(null) }

    Function("ring") { call: RingingCall -> context?.let { CallNotice.show(it, call) } ?: false }
    Function("stopRinging") { context?.let { CallNotice.hide(it) } }
    AsyncFunction("openApp") { promise: Promise ->
      RingingActivity.current?.openApp { promise.resolve(it) } ?: promise.resolve(false)
    }
    Function("isScreenOpen") { RingingActivity.current != null }
    Function("isAnswered") { CallNotice.untoldAnswer != null }

    Function("startTalk") { title: String -> start(title) }
    Function("endTalk") { stop() }
  }

  private val context: Context?
    get() = appContext.reactContext

  /** Without a service Android closes the microphone as soon as the customer looks at another app. */
  private fun start(title: String) {
    val context = this.context ?: return
    val intent = Intent(context, CallService::class.java).putExtra(CallService.TITLE, title)
    // The call goes on without it. `startForegroundService` would end the app where the system refuses the notice.
    runCatching { context.startService(intent) }
  }

  private fun stop() {
    context?.let { it.stopService(Intent(it, CallService::class.java)) }
  }
}
