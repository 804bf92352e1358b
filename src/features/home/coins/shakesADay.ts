import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { NumUtil } from '@/framework/tool'

const [FREE, PAID] = [5072, 5073]
const MORE_SHAKES = 970004

/** How often the coin tree can be shaken, for free and for gold. */
export function shakesADay(): number {
  const [free, paid] = [FREE, PAID].map(id => TABLE.getTableDataById('data_config', id))
  const bonus = DATA.UserData.Buff.getBuffDataById(MORE_SHAKES)?.Value ?? 0
  return NumUtil.toInt(free?.value, 0) + (paid ? NumUtil.toInt(paid.value, 0) + bonus : 0)
}
