import ranges from '@fontsource/noto-sans-sc/unicode.json'

const addresses = import.meta.glob<string>(
  '/node_modules/@fontsource/noto-sans-sc/files/noto-sans-sc-*-{700,900}-normal.woff2',
  { eager: true, query: '?url', import: 'default' },
)

/** Chinese and Japanese, some hundred files a weight: the page fetches those whose characters a text has. */
export const HAN_FILES = Object.entries(addresses).flatMap(([path, address]) => {
  const [, set, weight] = /sc-(\d+)-(\d+)-normal/.exec(path) ?? []
  const held = (ranges as Record<string, string>)[`[${set}]`]
  return held ? [{ weight: Number(weight), address, ranges: held }] : []
})
