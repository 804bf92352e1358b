/**
 * Reads what a server has written. Some write null for what they don't know, others leave it out: here it is left out,
 * so that a default catches both.
 */
export function readJson(json: string): any {
  const value = JSON.parse(json)
  return json.includes('null') ? withoutNulls(value) : value
}

/** Takes out all members that are null, at any depth. In a list, which keeps its length, null becomes undefined. */
export function withoutNulls<T>(value: T): T {
  if (Array.isArray(value))
    for (const [i, entry] of value.entries()) value[i] = entry === null ? undefined : withoutNulls(entry)
  else if (value && typeof value === 'object')
    for (const key in value) {
      if (value[key] === null) delete value[key]
      else withoutNulls(value[key])
    }
  return value
}
