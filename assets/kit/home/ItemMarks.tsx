import { Node, ref } from '@/engine'
import { HomePropertyItem } from '@/features/home/widgets/HomePropertyItem'
import { BuildingMarks, Kerbs, TreasureMark } from './marks/BuildingMarks'
import { HoldingMarks } from './marks/HoldingMarks'
import { ProductionMarks } from './marks/ProductionMarks'
import { UnitMarks } from './marks/UnitMarks'
import { WorkMarks } from './marks/WorkMarks'

/**
 * The templates of what items of the map show now and then: bubbles, bars, buttons, badges. Each is named by its
 * `PropertyKey`, and items copy it when they first need it.
 */
export const ItemMarks = (): Node => (
  <Templates>
    <HoldingMarks />
    <WorkMarks />
    <ProductionMarks />
    <BuildingMarks />
    <UnitMarks />
  </Templates>
)

/** The marks of a visited island. */
export const VisitMarks = (): Node => (
  <Templates>
    <TreasureMark />
    <Kerbs />
  </Templates>
)

function Templates({ children }: { children?: unknown }): Node {
  const templates = ref(Node)
  return (
    <Node name="HomePropertyItem">
      <HomePropertyItem BaseNode={templates} />
      <Node ref={templates} name="templates" active={false}>
        {children}
      </Node>
    </Node>
  )
}
