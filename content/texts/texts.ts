/** The languages in the order in which every text lists them. */
export const LANGUAGES = ['zh_cn', 'zh_tw', 'en', 'ja', 'ru'] as const
export type Language = (typeof LANGUAGES)[number]

/** One text in all languages. `{0}`, `{1}` … are filled by the caller, each once; `\n` breaks the line. */
export type Text = readonly [zh_cn: string, zh_tw: string, en: string, ja: string, ru: string]

/**
 * Declares the texts of one feature by their ids:
 *
 *     export default texts({
 *       '102156': ['使用', '使用', 'Use', '使う', 'Применить'],
 *     })
 */
export const texts = (all: Readonly<Record<string, Text>>) => all
