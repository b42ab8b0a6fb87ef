/** Where the customer came from when they installed the app: the store's text of parameters. Android only, else null. */
export type InstallReferrer = { get(): Promise<string | null> }
