export function findChromium(): string | undefined
export function findBrowser(name: 'chromium' | 'firefox' | 'webkit'): string | undefined
