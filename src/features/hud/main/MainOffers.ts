/*
 * Decides when the gift shop's button shows, and opens the panels for the shop, the first charge
 * and the activities. The button's visibility changes only when its update method is called, and
 * the click handlers check no conditions of their own.
 */
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { Node, TouchEvent } from '@/engine'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import { isAt } from './isAt'
import { MainUiUnlockLv } from './unlockLevels'

const { buy_prop, Pay } = GameDefine.FunctionKey

/** Gifts, events and the shop, down the right edge. */
export class MainOffers {
  giftShopNode!: Node

  updateGiftShopNodeShow(): void {
    const { UserData } = DATA
    const sells = [buy_prop, Pay].some(key => UserData.FunctionOn(key))
    // One enabled payment function is enough, but scene and level must fit too; a player exactly
    // at the threshold level sees the shop.
    this.giftShopNode.active =
      isAt(SceneName.HOME) && sells && UserData.Level >= MainUiUnlockLv.rightIconsNode2
  }

  openGiftShop(): void {
    // Without an analytics service the report is skipped, and the panel opens all the same.
    findService('analytics')?.PostAction('ExMainUIGiftShop')
    UI.OpenUI('GiftShopPanel')
  }

  firstChargeNodeClick(): void {
    UI.OpenUI('firstChargeBenefitPanel')
  }

  /** `group` says which activities the panel lists. */
  openActivity(_event: TouchEvent, group: string): void {
    UI.OpenUI('ActivityPanel', undefined, group)
  }
}
