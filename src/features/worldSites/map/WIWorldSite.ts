/*
 * Draws a world site on the map: picture, name, holder, state and remaining time. InitItem starts
 * the floating decoration and hands the site id to UpdateItem, which later events reach again
 * through redraw. The record is looked up anew each time, also by the one-second tick, so the
 * component itself remembers just the id and the state drawn last.
 */
import { WorldSiteState } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import {
  type Label,
  moveBy,
  type Node,
  point,
  repeatForever,
  runAction,
  type Sprite,
  sequence,
} from '@/engine'
import { hearing } from '@/framework/events'
import { LabelBlock } from '@/ui/worldMap/LabelBlock'
import { showStanding } from '@/ui/worldMap/showStanding'
import { showState } from '@/ui/worldMap/stateLooks'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { ALL_SITES, pictureOf } from '../sites'

const FLOAT = { pixels: 25, seconds: 1.5 }

/** A world site on the map, with its holder and its state. */
export class WIWorldSite extends LabelBlock {
  static override readonly hears = hearing<WIWorldSite>({
    WorldSite_Update: 'WorldSiteUpdate',
    WorldWonderUpdate: 'redraw',
  })

  Icon!: Sprite
  ShieldNode!: Node
  LabState!: Label
  StateIcon!: Sprite
  LabName!: Label
  LabOwner!: Label
  LabTime!: Label
  decorateNode!: Node
  private siteId = 0
  private lastState: WorldSiteState | undefined

  InitItem(tileEntity: TileEntity, siteId: number, uiLayer: Node): void {
    this.liftLabels(uiLayer, tileEntity.tileY)
    const float = (sign: number) => moveBy(FLOAT.seconds, point(0, sign * FLOAT.pixels))
    // Both moves are relative and cancel out, 25 up and 25 down in 3 seconds, so the endless loop
    // does not drift.
    runAction(this.decorateNode, repeatForever(sequence(float(1), float(-1))))
    this.UpdateItem(siteId)
  }

  WorldSiteUpdate(siteId: number): void {
    if (siteId === ALL_SITES || sameId(siteId, this.siteId)) this.redraw()
  }

  redraw(): void {
    this.UpdateItem(this.siteId)
  }

  /** The first call alone draws picture and name. The site's record is asked for before its tile, so it is there. */
  UpdateItem(siteId: number): void {
    const site = DATA.UserData.getWorldSitgeById(siteId)
    // Must come before the id is stored below: once siteId is set, picture and name are skipped.
    if (this.siteId === 0 && site?.DistrictData) {
      showStanding(this.Icon, pictureOf(site))
      this.LabName.text = site.SiteUserName
    }
    this.siteId = siteId
    const state: WorldSiteState = site?.State ?? WorldSiteState.CLOSE
    const owner = site?.Owner.Name ?? ''
    // Without a record the shield keeps its present look, although the state falls back to CLOSE.
    if (site) this.ShieldNode.active = state !== WorldSiteState.FIGHT
    this.LabOwner.node.active = owner !== ''
    this.LabOwner.text = LOCAL.getText('100413') + owner
    if (state !== this.lastState) showState(state, this.LabState, this.StateIcon)
    this.lastState = state
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    // Without a record this is NaN, which is not above 0, so the label is emptied just as when the
    // time has run out.
    const left = Number(DATA.UserData.getWorldSitgeById(this.siteId)?.Time) - DATA.ServerTime
    this.LabTime.text = left > 0 ? GameTools.getSimpleTimeShow(left) : ''
  }
}
