/*
 * Builds a bare node that carries ArmyBoxPanel and has no children.
 */
import { Node, prefab } from '@/engine'
import { ArmyBoxPanel } from '@/features/bag/ArmyBoxPanel'

export default prefab(() => (
  <Node name="ArmyBoxPanel">
    <ArmyBoxPanel />
  </Node>
))
