import { missingRows } from './check'
import { Table } from './Table'

export { toWire } from './wire'

const files = import.meta.glob<{ default?: unknown }>(['./*/*.ts', '!./**/*.test.ts'], { eager: true })

/**
 * All tables by name. A file in a subject's folder whose default export is a table is one; nothing else
 * registers it. Code that works with one table imports its file, which types the rows:
 *
 *     import building from '#/content/tables/island/building'
 *     building.row(1701).build_coin
 */
export const tables: Readonly<Record<string, Table>> = Object.fromEntries(
  Object.values(files)
    .map(file => file.default)
    .filter(file => file instanceof Table)
    .map(table => [table.name, table]),
)

// Most code skips a missing row silently, so this reports it to the tables' author.
for (const fault of missingRows(tables)) console.warn(`Table ${fault}`)
