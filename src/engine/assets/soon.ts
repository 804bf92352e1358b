/**
 * A value that is available now or later. Available values are not wrapped in a promise, which keeps a test's clock in
 * control.
 */
export type Soon<T> = T | Promise<T>

export const after = <T, R>(value: Soon<T>, next: (value: T) => Soon<R>): Soon<R> =>
  value instanceof Promise ? value.then(next) : next(value)
