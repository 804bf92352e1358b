import { NBattleForces } from '@/core/const/battle'
import type { Node } from '@/engine'
import { NBattleModel } from '../formation/NBattleModel'
import type { SlotContents } from '../messages/NBattleMsgs'
import { PrefabPlaceHolder } from './PrefabPlaceHolder'

/** A tap on an attacker's model or preview asks the formation to empty its slot. */
export function takeBack(figure: Node): void {
  const slot = figure.parent?.getComponent<PrefabPlaceHolder<SlotContents>>(PrefabPlaceHolder)?.tagData
  if (slot?.unit && slot.force === NBattleForces.Attacker) NBattleModel.instance.takeBack(slot.pos)
}
