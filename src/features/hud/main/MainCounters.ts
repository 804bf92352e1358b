/*
 * Fills the resource counters of the main screen and answers taps on them with panels or tooltips.
 * UpdateResource picks the counters that matter in the current scene and hands each to
 * UpdateOneResource, which asks checkResourceOpen whether to show it before writing the amount
 * from the store. The tooltip methods build their text from the store and the tables, and all end
 * in `explain`.
 */
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Label, type Node, point, type TouchEvent, toWorld } from '@/engine'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { isAt } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'
import { ranksByPower } from '../counters/PowerLabel'
import type { MainUI } from './MainUI'

const { FunctionKey, ResourceType } = GameDefine
const { Coin, Gold, Oil, Wood } = ResourceType
const short = GameTools.GetLargeNumberShow

/** The avatar, coin and gold counters, and their tooltips. */
export class MainCounters {
  /** Gold. */
  DiamondNode!: Node
  AddGold1!: Node
  /** The counters of the island, named by the numbers of what they count. */
  ResNodeHome!: Node
  powerNode!: Node

  /**
   * Outside the home scene only gold is refreshed, since the parent of the others is hidden. Their
   * texts can be stale until this runs again at home.
   */
  UpdateResource(this: MainUI): void {
    const isHome = isAt(SceneName.HOME)
    this.ResNodeHome.active = isHome
    this.UpdateOneResource(Gold, this.DiamondNode)
    if (isHome) for (const type of [Wood, Oil, Coin]) this.UpdateOneResource(type, this.ResNodeHome)
  }

  /** `node` is the counter itself for gold, and the counter's parent for other resources. */
  UpdateOneResource(resourceType: GameDefine.ResourceType, node: Node): void {
    const counter = resourceType === Gold ? node : node.find(String(resourceType))
    if (!counter) return
    counter.active = this.checkResourceOpen(resourceType)
    const label = counter.find('Label')?.getComponent(Label)
    // A hidden counter keeps its old text, so it has to be updated again once its resource opens.
    if (!counter.active || !label) return
    const amount = DATA.UserData.Resource.getResource(resourceType)
    // Gold is written out in full, the others in short form.
    label.text = resourceType === Gold ? String(amount) : short(amount)
  }

  /**
   * Gold follows the Pay function. Wood and oil are closed at all times, so of the three island
   * counters only coins can show.
   */
  checkResourceOpen(resourceType: GameDefine.ResourceType): boolean {
    if (resourceType === Gold) return DATA.UserData.FunctionOn(FunctionKey.Pay)
    return resourceType !== Wood && resourceType !== Oil
  }

  // ── taps ──

  CheckUserAuthor(): void {
    withProfile(() => UI.OpenUI('userInfoMainPanel'))
  }

  OpenGold(): void {
    service('analytics').PostAction('ExMainUIGold')
    service('exchange').openBasePayView()
  }

  onCoinAddClick(): void {
    UI.OpenUI('MyCoinPanel')
  }

  ShowCoinTips({ target }: TouchEvent): void {
    explain(target, LOCAL.getText('100064'))
  }

  ShowGoldTips({ target }: TouchEvent): void {
    explain(target, LOCAL.getText('100065'))
  }

  ShowExpTips({ target }: TouchEvent): void {
    const { UserData } = DATA
    const { Exp = 0, Level } = UserData
    // At the top level there is no next level to count towards, so the text carries no numbers.
    if (Level >= UserData.getMaxLevel()) return explain(target, LOCAL.getText('100251'))
    const end = TABLE.getTableDataById('player_level', Level)?.exp ?? 0
    explain(target, LOCAL.getText('100250', short(Exp), short(end)))
  }

  /** Shows a tooltip with the player's rank and power, and the power needed for the next rank. */
  ShowPowerTips({ target }: TouchEvent): void {
    const { Power = 0 } = DATA.UserData
    const ranks = ranksByPower()
    // Both searches need the ranks in ascending order of power. With ranks at 0, 100 and 500 and a
    // power of 250, the rank is the one at 100 and 250 more are needed. Below the first rank the
    // name is empty; on the last one the missing power is 0.
    const rank = ranks.findLast(({ power }) => power <= Power)
    const next = ranks.find(({ power }) => power > Power)
    const name = rank ? LOCAL.getText(rank.name) : ''
    explain(target, LOCAL.getText('100252', name, short(Power), short(next ? next.power - Power : 0)))
  }
}

/** A small bubble under what was tapped. */
function explain(node: Node, text: string) {
  // Half the height below the node's origin, which is the lower edge when the node is anchored at
  // its middle.
  UI.OpenUI('SimpleDescTips', toWorld(node, point(0, -node.height / 2)), text)
}
