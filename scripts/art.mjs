// npm run art [-- --sheets] [FAMILY…]: draws the named families, or all. With --sheets it also lays out each of them
// on a contact sheet, to look at.
import { ensureInstalled, root } from './setup.mjs'

await ensureInstalled()
const { resolveConfig } = await import('vite')
const { plugins } = await resolveConfig({ root }, 'serve')
const studio = await plugins.find(({ name }) => name === 'art').api.openStudio()
const families = process.argv.slice(2).filter(word => !word.startsWith('--'))
const { pictures, sheets } = await studio.finish(families)
console.log(`${Object.keys(pictures).length} pictures on ${sheets.length} textures`)
if (process.argv.includes('--sheets')) {
  const names = await studio.contactSheets(`${root}.cache/art/sheets`, families)
  console.log(`Contact sheets in .cache/art/sheets: ${names.join(', ')}`)
}
