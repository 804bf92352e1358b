export type { AnyRow } from './parseTable'
export { getDataConfigData, setting, settingList } from './settings'
export { START_TABLES } from './startTables'
export { TABLE, TableManager } from './TableManager'

export type { RowOf, TableRows } from './TableRows'
