package vn.zelvano.calls

import android.app.Activity
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.os.Bundle

/** Takes the call. Android lets only a screen open the app, so this is one, though nobody sees it. */
class AnswerActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    openApp(this)
    CallNotice.hide(this)
    CallNotice.answer(intent.getStringExtra(CallNotice.PAYLOAD) ?: "")
    finish()
  }
}

class DeclineReceiver : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    CallNotice.hide(context)
    CallNotice.decline(intent.getStringExtra(CallNotice.PAYLOAD) ?: "")
  }
}
