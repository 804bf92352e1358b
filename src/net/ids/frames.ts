/** One request on the wire: a JSON text with its keys in this order. */
export interface ClientFrame {
  /** A `RequestId`. */
  c: number
  /** The request's sequence number as decimal text. */
  o: string
  /** The request's parameters, empty when it has none. */
  p: Record<string, any>
}

/** One reply or push on the wire. */
export interface ServerFrame {
  /** The id of the request it answers, or a `ResponseId`; -1 for an error. May come as decimal text. */
  c: number | string
  /** The sequence number of the request it answers; a push has none. */
  o?: string
  /** 0 for success, 3 when `d` is a text to show, else a refusal that the request's sender knows. */
  s: number
  /** As a rule a JSON text of its own; with status 3 a text id and its arguments, parted by "," or "|". */
  d: string
}
