import type { Language } from '#/content/texts'

/** The languages that the game speaks. A request takes the first whose code it contains. */
export const LANGUAGES = ['zh_cn', 'zh_tw', 'en', 'ja', 'ru'] as const satisfies readonly Language[]

export const languageIn = (request: string) => LANGUAGES.find(code => request.includes(code))
