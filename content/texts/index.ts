import { LANGUAGES, type Language, type Text } from './texts'

export { LANGUAGES, type Language, type Text } from './texts'

/** The texts of every feature, by the name of their file. */
export const features = import.meta.glob<Readonly<Record<string, Text>>>(
  ['./*.ts', '!./{index,texts,usedTextIds}.ts', '!./*.test.ts'],
  { eager: true, import: 'default' },
)

/** All texts by id. */
export const allTexts: Readonly<Record<string, Text>> = Object.assign({}, ...Object.values(features))

/** A language's file as the client fetches it: one `id=text` a line. */
export function toWire(language: Language): string {
  const column = LANGUAGES.indexOf(language)
  return Object.entries(allTexts)
    .map(([id, text]) => `${id}=${text[column]!.replaceAll('\n', '\\n')}`)
    .join('\n')
}
