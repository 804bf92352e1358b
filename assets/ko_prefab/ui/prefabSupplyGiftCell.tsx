import { Column, Row } from '#/assets/kit'
import { Node, prefab, ref } from '@/engine'
import { SupplyGiftCellComponent } from '@/features/gifts/supply/SupplyGiftCellComponent'

export default prefab(() => {
  const empty = ref(Node)
  return (
    <Column name="SupplyGiftCell" width={544} gap={14}>
      <SupplyGiftCellComponent emptyNode={empty} />
      <Row ref={empty} active={false} picture="crate" title="supply_gone" text="supply_tomorrow" room={20} />
    </Column>
  )
})
