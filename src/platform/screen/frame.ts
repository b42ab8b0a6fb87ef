/** Only browsers with a wide window show the app in a frame. */
export const showInFrame = (): boolean => false
