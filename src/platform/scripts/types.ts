/** What a script finds around it, by name. */
export type Scope = Readonly<Record<string, unknown>>

/**
 * Runs a script that was downloaded while the app runs, as the body of a function. It can do all that the app can, so
 * nothing may come here whose signature hasn't been checked.
 */
export type RunScript = (text: string, scope: Scope) => Promise<void>
