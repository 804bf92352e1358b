/*
 * Fills one card for either a monster or a player's city. `init` and `init_PVP` each prepare their
 * values, leave name, level, power and cost to `write`, and set the description and picture
 * themselves. A call without data changes nothing.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { TargetInfo } from '@/data/battle'
import { Component, type Label, type Sprite } from '@/engine'

const CITY_COST = 5

type Target = Pick<TargetInfo, 'name' | 'Avatarurl'> & { level: number; power: number }

/** The card of a monster. No battle type shows it; the gallery does. */
export class WorldMapBattleMainPVMComponent extends Component {
  nameLabel!: Label
  levelLabel!: Label
  powerLabel!: Label
  costLabel!: Label
  descLabel!: Label
  icon!: Sprite

  init(monster?: Target & { costEnegy: number; desc: string; icon: string }): void {
    if (!monster) return
    const power = GameTools.GetLargeNumberShow(Math.round(monster.power))
    // A monster's name is a text id and must be translated, while a city's name below is shown as
    // it is.
    this.write(LOCAL.getText(monster.name), monster.level, power, monster.costEnegy)
    this.descLabel.text = LOCAL.getText('101137') + LOCAL.getText(monster.desc)
    UpdateSpriteFrame(monster.icon, this.icon)
  }

  init_PVP(city?: Target): void {
    if (!city) return
    this.write(city.name, city.level, String(Math.round(city.power)), CITY_COST)
    // Removes the description that an earlier `init` may have left on the same card.
    this.descLabel.text = ''
    if (city.Avatarurl) UpdateSpriteFrameByWXUrl(city.Avatarurl, this.icon)
  }

  private write(name: string, level: number, power: string, cost: number) {
    // The level is shown relative to the player's: for a player at level 10, a target at 12 reads
    // "+2", one at 8 reads "-2" and one at 10 reads "0".
    const above = level - DATA.UserData.Level
    this.nameLabel.text = name
    this.levelLabel.text = `${LOCAL.getText('101136')}${above > 0 ? '+' : ''}${above}`
    this.powerLabel.text = `${LOCAL.getText('102480')}: ${power}`
    this.costLabel.text = `-${cost}`
  }
}
