import { TABLE } from '@/core/table'
import { NumUtil } from '@/framework/tool'

/** A whole number of the table "data_config", or the default when it names none. */
export const config = (id: number, def: number) =>
  NumUtil.toInt(TABLE.getTableDataById('data_config', id)?.value, def)
