package vn.zelvano.calls

import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.content.Context
import android.content.Intent
import android.graphics.drawable.Icon
import android.media.AudioAttributes
import android.net.Uri
import androidx.core.app.NotificationCompat
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

class RingingCall : Record {
  @Field val title: String = ""
  @Field val body: String = ""
  @Field val answerText: String = ""
  @Field val declineText: String = ""

  /** In ms. */
  @Field val endsAfter: Double = 0.0

  /** What is known of the call, as JSON. It comes back with the answer. */
  @Field val payload: String = ""
}

/** Rings for a call while nobody looks at the app. The system plays the sound, so a phone on silent stays silent. */
internal object CallNotice {
  const val PAYLOAD = "payload"
  const val ENDS_AT = "endsAt"
  private const val CHANNEL = "call-channel-id"
  private const val ID = 1
  private const val FLAGS = PendingIntent.FLAG_UPDATE_CURRENT or PendingIntent.FLAG_IMMUTABLE

  private var listener: ((event: String, payload: String) -> Unit)? = null

  /** An answer that came before the app's script could listen. */
  var untoldAnswer: String? = null
    private set

  @Synchronized
  fun listen(next: ((event: String, payload: String) -> Unit)?) {
    listener = next
    val answer = untoldAnswer
    if (next == null || answer == null) return
    untoldAnswer = null
    next("answer", answer)
  }

  @Synchronized
  fun answer(payload: String) {
    val tell = listener
    if (tell == null) untoldAnswer = payload else tell("answer", payload)
  }

  @Synchronized
  fun decline(payload: String) {
    listener?.invoke("decline", payload)
  }

  /** Gives whether the phone rings: the customer may have switched these notices off. */
  fun show(context: Context, call: RingingCall): Boolean {
    val manager = context.getSystemService(NotificationManager::class.java)
    manager.createNotificationChannel(channel(context))
    val importance = manager.getNotificationChannel(CHANNEL).importance
    if (!manager.areNotificationsEnabled() || importance == NotificationManager.IMPORTANCE_NONE) return false
    // Else the screen of an earlier call would stay, and answer that one.
    hide(context)

    fun intentFor(target: Class<*>) = Intent(context, target).putExtra(PAYLOAD, call.payload)
    val endsAfter = call.endsAfter.toLong()
    val screen = intentFor(RingingActivity::class.java)
    if (endsAfter > 0) screen.putExtra(ENDS_AT, System.currentTimeMillis() + endsAfter)
    val open = PendingIntent.getActivity(context, 0, screen, FLAGS)
    val answer = PendingIntent.getActivity(context, 0, intentFor(AnswerActivity::class.java), FLAGS)
    val decline = PendingIntent.getBroadcast(context, 0, intentFor(DeclineReceiver::class.java), FLAGS)

    val notice = NotificationCompat.Builder(context, CHANNEL)
      .setSmallIcon(noticeIcon(context))
      .setLargeIcon(Icon.createWithResource(context, context.applicationInfo.icon))
      .setContentTitle(call.title)
      .setContentText(call.body)
      .setCategory(NotificationCompat.CATEGORY_CALL)
      .setPriority(NotificationCompat.PRIORITY_MAX)
      .setVisibility(NotificationCompat.VISIBILITY_PUBLIC)
      .setOngoing(true)
      .setContentIntent(open)
      .setFullScreenIntent(open, true)
      .addAction(0, call.declineText, decline)
      .addAction(0, call.answerText, answer)
    if (endsAfter > 0) notice.setTimeoutAfter(endsAfter)

    // Repeats the sound until the notice goes.
    manager.notify(ID, notice.build().apply { flags = flags or Notification.FLAG_INSISTENT })
    return true
  }

  fun hide(context: Context) {
    context.getSystemService(NotificationManager::class.java).cancel(ID)
    RingingActivity.current?.finishAndRemoveTask()
  }

  private fun channel(context: Context) =
    NotificationChannel(CHANNEL, "Incoming audio call", NotificationManager.IMPORTANCE_HIGH).apply {
      setSound(
        Uri.parse("android.resource://${context.packageName}/raw/incoming_call"),
        AudioAttributes.Builder().setUsage(AudioAttributes.USAGE_NOTIFICATION_RINGTONE).build()
      )
      vibrationPattern = longArrayOf(0, 1000, 1000)
    }
}

/** The icon of all the app's notifications, which the build adds to its resources. */
internal fun noticeIcon(context: Context): Int {
  val own = context.resources.getIdentifier("notification_icon", "drawable", context.packageName)
  return if (own != 0) own else context.applicationInfo.icon
}
