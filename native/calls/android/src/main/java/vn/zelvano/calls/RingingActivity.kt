package vn.zelvano.calls

import android.app.KeyguardManager
import android.content.Context
import android.content.Intent
import android.os.Bundle
import android.view.WindowManager
import androidx.core.os.bundleOf
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate

/** The ringing call over a locked phone. A component of the app's script draws it. */
class RingingActivity : ReactActivity() {
  override fun getMainComponentName(): String = "INCOMING_AUDIO_CALL"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    object : ReactActivityDelegate(this, mainComponentName) {
      override fun getLaunchOptions(): Bundle =
        bundleOf(CallNotice.PAYLOAD to intent.getStringExtra(CallNotice.PAYLOAD))
    }

  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
    current = this
    window.addFlags(WindowManager.LayoutParams.FLAG_KEEP_SCREEN_ON)
    // Android 8.0 doesn't know what the manifest says of the lock screen.
    @Suppress("DEPRECATION")
    window.addFlags(
      WindowManager.LayoutParams.FLAG_SHOW_WHEN_LOCKED or WindowManager.LayoutParams.FLAG_TURN_SCREEN_ON
    )
    val endsAt = intent.getLongExtra(CallNotice.ENDS_AT, 0)
    if (endsAt > 0) window.decorView.postDelayed({ finishAndRemoveTask() }, endsAt - System.currentTimeMillis())
  }

  override fun onDestroy() {
    if (current === this) current = null
    super.onDestroy()
  }

  /**
   * Asks the customer to unlock the phone first: an app that isn't on the screen gets no microphone. It rings on
   * meanwhile.
   */
  fun openApp(tell: (isOpen: Boolean) -> Unit) {
    val keyguard = getSystemService(KeyguardManager::class.java)
    fun open() {
      openApp(this)
      tell(true)
    }
    if (!keyguard.isKeyguardLocked) return open()
    val answer = object : KeyguardManager.KeyguardDismissCallback() {
      override fun onDismissSucceeded() = open()
      override fun onDismissCancelled() = tell(false)
      override fun onDismissError() = tell(false)
    }
    runOnUiThread { keyguard.requestDismissKeyguard(this, answer) }
  }

  internal companion object {
    var current: RingingActivity? = null
  }
}

internal fun openApp(context: Context) {
  val app = context.packageManager.getLaunchIntentForPackage(context.packageName) ?: return
  context.startActivity(app.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
}
