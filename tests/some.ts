export type Some<T> = T extends (infer Entry)[]
  ? Some<Entry>[]
  : T extends object
    ? { [Key in keyof T]?: Some<T[Key]> }
    : T

/** A record of the server with only the fields that a test or a picture needs. */
export const some = <T>(fields: NoInfer<Some<T>>): T => fields as T
