/**
 * Types the layer checks, which turn source texts, keyed by root-relative path, into printable
 * problems.
 */
export const TOP_FOLDERS: string[]
export function findProblems(sources: ReadonlyMap<string, string>): string[]
export function unusedFiles(sources: ReadonlyMap<string, string>): string[]
