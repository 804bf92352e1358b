/*
 * Draws one army slot from the store and turns a tap into the step that fits it: unlocking,
 * upgrading, choosing a part or looking at the installed one. show() copies the store into the
 * nodes, while onClick() reads the store afresh, so a tap follows the current state even if the
 * drawing is older. An unlock passes a level check, a coin check and a confirmation before the
 * request goes out, and the slot is stored only from the reply.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { refreshPages, storeSlot } from '../changes'
import {
  callsForPlayer,
  EMPTY,
  isBeingUpgraded,
  isUpgradeSlot,
  itemIn,
  LOCKED,
  type Slot,
  unlockCost,
} from '../rules'

const text = (id: string) => LOCAL.getText(id)

/** One slot of one army on a page: locked, empty or filled. */
export class EquipSlot extends ComponentBase {
  armyType = 0
  pos = 0
  item!: ArmyEquipItem
  lockNode!: Node
  addNode!: Node
  /** The slot can be unlocked, filled, composed or upgraded now. */
  pointNode!: Node
  effect_upgrade!: Node
  /** What it shows, which may be older than the store. */
  itemId = LOCKED
  private readonly asker = new Asker(this)

  get slot(): Slot {
    return { armyType: this.armyType, pos: this.pos }
  }

  show(): void {
    const { slot } = this
    this.itemId = itemIn(slot)
    this.item.init(this.itemId, slot)
    this.lockNode.active = this.itemId === LOCKED
    this.addNode.active = this.itemId === EMPTY
    this.pointNode.active = callsForPlayer(slot)
    this.effect_upgrade.active = isBeingUpgraded(slot)
  }

  onClick(): void {
    const { armyType, pos, slot } = this
    const itemId = itemIn(slot)
    // The order matters: a locked slot is never upgraded, and an upgrade slot goes to its own
    // popup even while it is empty.
    if (itemId === LOCKED) this.onLockPosClick()
    else if (isUpgradeSlot(slot)) UI.OpenUI('ArmyEquipUpgradePopup', armyType, pos)
    else if (itemId === EMPTY) UI.OpenUI('ArmyEquipListPopup', armyType, pos)
    else UI.OpenUI('ArmyEquipInstalledPopup', itemId, armyType, pos)
  }

  private onLockPosClick() {
    service('analytics').PostAction('ArmyEnhanceLockPosClick')
    const cost = unlockCost(this.pos)
    // A position without an entry in both setting lists has no cost, so the tap ends here.
    if (!cost) return
    const coins = GameTools.GetLargeNumberShow(cost.coins)
    // The main screen sets this text after a name, so it begins with a full stop or a blank.
    const fromLevel = text('100451').replace(/^\P{L}+/u, '')
    // The level is checked before the coins, so a player who lacks both is told about the level
    // alone.
    if (DATA.UserData.Level < cost.level) UI.ShowTips(fromLevel + cost.level)
    else if (DATA.UserData.Resource.Coin < cost.coins) UI.ShowTips(text('100452') + coins)
    else
      agreeOnPrice(
        () => cost.coins,
        (_, agree) => CONFIRM.ShowView(text('100453') + coins, text('100127'), this, agree),
        () => this.onSureUnlock(),
      )
  }

  private onSureUnlock() {
    // Taken before the request, so the reply is stored under the slot that asked even if armyType
    // or pos changes meanwhile.
    const { slot } = this
    this.asker.send(RequestId.UNLOCK_ARMY_EQUIP_POS, slot).always(({ data }) => {
      if (!data) return
      storeSlot(slot, data.itemId)
      tip('100454')
      refreshPages()
    })
  }
}
