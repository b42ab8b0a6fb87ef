/** In ms, before a failed operation goes out again. Each further repetition waits twice as long as the one before. */
export const FIRST_PAUSE = 250
