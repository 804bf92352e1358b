/**
 * Reads what a server has written. Some write null for what they don't know, others leave it out: here it is left out,
 * so that a default catches both.
 */
export function readJson(json: string): any {
  const value = JSON.parse(json)
  return json.includes('null') ? withoutNulls(value) : value
}

/** Takes the members that are null out of a record and all below it. Entries of lists keep their places. */
export function withoutNulls<T>(value: T): T {
  if (Array.isArray(value)) value.forEach(withoutNulls)
  else if (value && typeof value === 'object')
    for (const key in value) {
      if (value[key] === null) delete value[key]
      else withoutNulls(value[key])
    }
  return value
}
