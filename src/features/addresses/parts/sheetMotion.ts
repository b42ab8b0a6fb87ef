/** The address modals come from below, and fill the window. */
export const sheetMotion = {
  animationIn: 'slideInUp',
  animationOut: 'slideOutDown',
  animationInTiming: 450,
  animationOutTiming: 450,
} as const
