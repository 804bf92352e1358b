import { WorldSiteState } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import {
  Color,
  covers,
  delay,
  type Label,
  type Node,
  type Point,
  repeat,
  repeatForever,
  rotateTo,
  runAction,
  sequence,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { isAllied } from '@/ui/worldMap/rules'

const UNHELD = Color.fromHex('5b7694')
/** The "stronghold_level" of the districts around the throne, which have no site. */
const NO_SITE = -1
const SWING = 30

/** One province on the minimap, in the colour of the alliance that holds its site. */
export class MinimapProvince extends ComponentBase {
  areaSprite!: Node
  areaLabel!: Label
  siteBtn!: Node
  ownedFlag!: Node
  /** With the guns "left" and "right". */
  fighting!: Node

  districtId = 0
  private hasSite = false

  show(districtId: number): void {
    const site = DATA.UserData.getWorldSiteByDistrictId(districtId)
    this.districtId = districtId
    this.hasSite = site !== undefined
    const isBare = TABLE.getTableDataById('district', districtId)?.stronghold_level === NO_SITE
    this.areaLabel.text = site?.SiteUserName ?? (isBare ? '' : LOCAL.getText('100489'))
    const { Aid = 0, AColor = 0 } = site?.Owner ?? {}
    // An alliance that has only taken the site in this fight doesn't hold it yet.
    const isHeld = Aid > 0 && site?.TureOwnerAid === Aid
    this.areaSprite.color = isHeld && AColor > 0 ? GameTools.getAllianceColorByColorId(AColor) : UNHELD
    this.ownedFlag.active = isHeld && isAllied(Aid)
    this.fighting.active = site?.State === WorldSiteState.FIGHT && Aid > 0 && !isHeld
    if (!this.fighting.active) return
    GunAnime(this.fighting.find('left')!, SWING)
    GunAnime(this.fighting.find('right')!, -SWING)
  }

  /** `at` is a place on the screen. */
  hasSiteAt(at: Point): boolean {
    return this.hasSite && covers(this.siteBtn, at)
  }
}

function GunAnime(gun: Node, angle: number) {
  const swing = (out: number, back: number, rest: number) =>
    sequence(rotateTo(out, angle), rotateTo(back, 0), delay(rest))
  runAction(gun, repeatForever(sequence(repeat(2, swing(0.3, 0.1, 0.08)), swing(0.35, 0.08, 1.2))))
}
