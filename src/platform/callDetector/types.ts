/** The phone's own watch for incoming verification calls. Only builds with that native module have it. */
export type CallDetector = { stop(): void }
