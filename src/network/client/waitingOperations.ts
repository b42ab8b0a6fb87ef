import { Observable, type Subscriber } from 'rxjs'

/** The line of operations that wait for a new access token, in the order in which they came. */
export class WaitingOperations {
  private readonly line = new Set<Subscriber<void>>()

  /** Gives one signal when the operation may go on. Unsubscribing leaves the line. */
  wait(): Observable<void> {
    return new Observable((operation) => {
      this.line.add(operation)
      return () => this.line.delete(operation)
    })
  }

  release(): void {
    for (const operation of this.empty()) {
      operation.next()
      operation.complete()
    }
  }

  end(failure: Error): void {
    for (const operation of this.empty()) operation.error(failure)
  }

  /** Emptied first: an operation that goes on may have to wait again. */
  private empty(): Subscriber<void>[] {
    const operations = [...this.line]
    this.line.clear()
    return operations
  }
}
