package vn.zelvano.calls

import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.ServiceInfo
import android.os.Build
import android.os.IBinder
import androidx.core.app.NotificationCompat
import androidx.core.app.ServiceCompat

/** Runs for as long as a call lasts, with a notice that leads back to it. */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val title = intent?.getStringExtra(TITLE) ?: ""
    val channel = NotificationChannel(CHANNEL, title, NotificationManager.IMPORTANCE_LOW)
    getSystemService(NotificationManager::class.java).createNotificationChannel(channel)

    val back = packageManager.getLaunchIntentForPackage(packageName)
    val notice = NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(noticeIcon(this))
      .setContentTitle(title)
      .setCategory(NotificationCompat.CATEGORY_CALL)
      .setOngoing(true)
      .setContentIntent(PendingIntent.getActivity(this, 0, back, PendingIntent.FLAG_IMMUTABLE))
      .build()
    val type = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE else 0
    // Refused to a customer who has left the app again before the call began.
    runCatching { ServiceCompat.startForeground(this, ID, notice, type) }.onFailure { stopSelf() }
    return START_NOT_STICKY
  }

  override fun onTaskRemoved(rootIntent: Intent?) = stopSelf()

  companion object {
    const val TITLE = "title"
    private const val CHANNEL = "running-call"
    private const val ID = 2
  }
}
