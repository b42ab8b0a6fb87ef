import { LoggerMetric, type RequestRecord } from './metricLogger'

/** Timings are sent together and late: the requests that they measure come first. */
const SEND_AFTER_MS = 10_000

/**
 * The share of the successful requests that is measured, drawn by lot, so that averages stay true. Each timing is a
 * request of its own, and one for every request of the app would slow down the taps of a cheap phone.
 */
const MEASURED = 0.1

let hosts: readonly string[] = []
let records: RequestRecord[] = []
let timer: ReturnType<typeof setTimeout> | undefined

/** Starts the measuring of requests to these hosts. */
export function startMetric(allowHosts: readonly string[]): void {
  hosts = allowHosts.filter(Boolean)
}

/** Ends the measuring; what was measured and not yet sent is dropped. */
export function stopMetric(): void {
  hosts = []
  records = []
  clearTimeout(timer)
  timer = undefined
}

/**
 * The request layers report every answered request here. Only those to the given hosts count: a share of the successful
 * ones, and all that failed.
 */
export function recordRequest(record: RequestRecord): void {
  const host = /^\w+:\/\/([^/:?#]+)/.exec(record.url)?.[1]
  if (!host || !hosts.includes(host)) return
  if (record.status < 400 && Math.random() >= MEASURED) return
  records.push(record)
  timer ??= setTimeout(() => {
    timer = undefined
    void LoggerMetric(records)
    records = []
  }, SEND_AFTER_MS)
}
