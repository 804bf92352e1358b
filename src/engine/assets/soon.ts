/** A value that is there already, or comes later. What is there is not put off: a test's clock stays in charge. */
export type Soon<T> = T | Promise<T>

export const after = <T, R>(value: Soon<T>, next: (value: T) => Soon<R>): Soon<R> =>
  value instanceof Promise ? value.then(next) : next(value)
