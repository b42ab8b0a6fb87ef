/** Version of the back-end access as the feature modules were told it. */
export const VERSION = '0.0.6'
