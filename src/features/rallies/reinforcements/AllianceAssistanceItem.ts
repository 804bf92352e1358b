/*
 * Shows one ally's troops as a row that can be unfolded and sent home. UpdateItem keeps the ally's
 * id for the request and the callback for the click; the panel holds which row is open.
 */
import type { Reinforcement } from '#/protocol/rallies'
import { AllianceAssemlbyController } from '@/data/alliance'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import { TroopRow } from '@/ui/items/TroopRow'
import { avatarIn, nameIn } from '../rules'

/** One ally's troops in the player's city. */
export class AllianceAssistanceItem extends ComponentBase {
  armyNum!: Label

  private uid = ''
  private toggle = () => {}
  private readonly asker = new Asker(this)

  UpdateItem({ uid, playerInfo, armyList }: Reinforcement, isOpen: boolean, toggle: () => void): void {
    this.uid = String(uid)
    this.toggle = toggle
    this.armyNum.text = String(armyList.reduce((sum, { num = 0 }) => sum + num, 0))
    // The ids are counted if there are some, otherwise num is taken: an empty list with num 5
    // gives 5.
    const armies = armyList.map(({ armyId, ids, num = 0 }) => ({ armyId, count: ids?.length || num }))
    const troop = { name: nameIn(playerInfo), avatar: avatarIn(playerInfo), armies }
    this.node.getComponent(TroopRow)!.show(troop, isOpen)
  }

  Click(): void {
    this.toggle()
  }

  /** Sends the troops home. */
  Callback(): void {
    // The row doesn't remove itself; after a success the whole list is requested again.
    this.asker.send(RequestId.ALLIANCE_BACKAssistance, { uid: this.uid }).always(({ ok }) => {
      if (ok) AllianceAssemlbyController.GetAssistanceDatas()
    })
  }
}
