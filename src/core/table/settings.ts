import { NumUtil } from '@/framework/tool'
import { TABLE } from './TableManager'

/** A setting of the table "data_config" as a text; empty when it names none. */
export const getDataConfigData = (id: number | string): string =>
  String(TABLE.getTableDataById('data_config', id)?.value ?? '')

/** A number of the table "data_config", or the default when it names none. */
export const setting = (id: number, def = 0): number => NumUtil.toFloat(getDataConfigData(id), def)

/** The numbers of a setting that joins them by "|". */
export const settingList = (id: number): number[] =>
  getDataConfigData(id).split('|').filter(Boolean).map(Number)
