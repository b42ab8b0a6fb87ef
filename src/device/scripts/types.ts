/** Where a script lies, and what the app asks of it. */
export type ScriptLocator = {
  url: string
  query: Readonly<Record<string, string>>
  /** Whether it may be kept on the phone, and taken from there. */
  cache: boolean
  /** In ms, for the download. */
  timeout: number
  /** The group's signature of the script and its name. */
  signature?: string
  /** Comes from a server on the developer's machine, which signs nothing. Only development builds run it. */
  isInDevelopment?: boolean
}

/**
 * Finds a script. A feature module is one container, asked for by the name of its feature, and any number of further
 * scripts, which the container asks for: it is their `caller`. Gives nothing when a script can't be found.
 */
export type ScriptResolver = (id: string, caller?: string) => Promise<ScriptLocator | undefined>

/** Told of every script of every module: its search has begun, it was found, it has failed. */
export type ScriptEvent = 'resolving' | 'resolved' | 'error'
