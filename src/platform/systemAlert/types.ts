export type SystemAlertButton = {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

/** The platform's own dialog, for what must work even when the app's own cannot be drawn. */
export type SystemAlert = {
  alert(
    title: string,
    message?: string,
    buttons?: SystemAlertButton[],
    options?: { cancelable?: boolean },
  ): void
}
