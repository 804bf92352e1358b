/*
 * Fills one list row from a server record: the id, an image for the state of its rate, a mark and
 * the country flags. `show` can run again on the same row, because it replaces every text and
 * clears the old flags. The record stays in `server`, where the panel's tap handler finds it.
 */
import { GameDefine } from '@/core/const'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ServerData } from '@/data/player/ServerData'
import { instantiate, type Label, type Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { getStateByRate } from './serverPages'

/** The row of one server. */
export class ServerItem extends ComponentBase {
  ServerName!: Label
  state!: Sprite
  rateMark!: Node
  countryNode!: Node
  /** The template of a flag. */
  flag!: Node

  server?: ServerData

  show(server: ServerData): void {
    // A missing rate counts as 0 and 0.9 is cut to 0, so both hide the mark below.
    const rate = Math.trunc(server.Rate ?? 0)
    this.server = server
    this.node.name = String(server.Id)
    this.ServerName.text = String(server.Id)
    this.rateMark.active = rate > 0
    UpdateSpriteFrame(`image/server/${getStateByRate(rate, GameTools.getDataConfigData(10004))}`, this.state)
    const showsFlags = DATA.UserData.FunctionOn(GameDefine.FunctionKey.show_foreign_server)
    this.countryNode.destroyChildren()
    // Empty pieces are dropped: "a,,b" gives two flags.
    for (const country of showsFlags ? server.Country.split(',').filter(Boolean) : []) {
      const flag = instantiate(this.flag)
      flag.active = true
      this.countryNode.addChild(flag)
      UpdateSpriteFrame(`UI/ko_common/country/${country}`, flag.getComponent(Sprite)!)
    }
  }
}
