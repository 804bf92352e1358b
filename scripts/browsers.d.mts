/**
 * Types the browser lookup: findChromium throws where findBrowser gives undefined, unless CHROMIUM
 * is set.
 */
export function findChromium(): string
export function findBrowser(name: 'chromium' | 'firefox' | 'webkit'): string | undefined
