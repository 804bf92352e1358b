import { type RowOf, TABLE } from '@/core/table'

/** What a unit moves on: 0 land, 1 water, 2 air (`NBattleTerrainType`). Undefined without the table rows. */
export const elementOf = (army: Pick<RowOf<'army'>, 'type'> | null | undefined): number | undefined =>
  army ? TABLE.getTableDataById('army_class', army.type)?.type : undefined
