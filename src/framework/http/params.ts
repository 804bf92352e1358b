/** "a=1" with "b" and "x y" is "a=1&b=x%20y"; an absent value adds nothing. */
export function addParam(params: string, name: string, value: unknown): string {
  if (!name || value === null || value === undefined) return params
  return `${params}${params && '&'}${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`
}

export function getParams(record: unknown): string {
  if (!record || typeof record !== 'object') return ''
  return Object.entries(record).reduce((params, [name, value]) => addParam(params, name, value), '')
}

/** A player's name for a query whose values aren't encoded: these signs in it would end the value and forge another. */
export const plainName = (name: unknown): string => String(name).replace(/[&=#]/g, '')
