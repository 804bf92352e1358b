type Data = Record<string, any> | null | undefined

/** Copies one field from record to record; does nothing when either is missing or can't be written. */
export function setValueFromPath(source: Data, sourceName: string, target: Data, targetName: string): void {
  try {
    if (source && target) target[targetName] = source[sourceName]
  } catch {}
}
