import { GameDefine } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type Coord, ThroneType } from '@/core/world'
import { DATA } from '@/data'
import { FWSComponent } from '@/display/component'
import {
  type Label,
  type Node,
  type Point,
  point,
  pointOn,
  rotateTo,
  runAction,
  screen,
  stopAllActions,
  type TouchEvent,
} from '@/engine'
import type { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { UI, UIManager } from '@/ui'
import { coordText } from '@/ui/worldMap/TilePopupUI'
import { WMM } from '../model/WorldMapModel'
import { WMC } from '../WorldMapController'
import { addMark, getNodePosByMapPos, showMark, smallMapScale, smallMapTop, tileInFrame } from './frame'

/** The pointer to the city stands on the edge of this box around the middle of the screen. */
const POINTER_BOX = { side: 160, top: 210, bottom: 220 }
const PIXELS_A_KM = 100
const STARS: Partial<Record<ThroneType, string>> = {
  [ThroneType.Throne]: 'star_big',
  [ThroneType.Tower]: 'star_small',
}
const STAR_SCALE = 0.5
const FOLD = { angle: 270, seconds: 0.2 }

/**
 * Lies over the world map: the coordinate in view, the pointer to the player's city and the small map. The
 * buttons for the search and for home and the list of marches are entries of the main screen (see feature.ts).
 */
export class WorldMapUIComponent extends FWSComponent {
  milePointerNode!: Node
  /** What shows of it. */
  arrowHomeNode!: Node
  /** The second is upright while the pointer points left. */
  distanceLabel1!: Label
  distanceLabel2!: Label
  curPosLabel!: Label
  myPointNode!: Node
  rangeNode!: Node
  /** What belongs to the small map, and the coordinate. */
  keysNode!: Node
  minimapNode!: Node
  /** Under the other marks of the small map. */
  throneMarks!: Node
  arrowNode!: Node
  favoriteBtnNode!: Node

  override cpnLoad(): void {
    this.milePointerNode.active = false
    this.minimapNode.active = WMM.miniMapShow
    this.arrowNode.angle = WMM.miniMapShow ? 0 : FOLD.angle
    if (DATA.UserData.FunctionOn(GameDefine.FunctionKey.world_throne)) this.showThrone()
  }

  override cpnEnable(): void {
    screen.on('resize', this.fitTablet, this)
    this.fitTablet()
    this.showCentre(DATA.UserData.WorldCoord)
    this.onFMessage_WorldMapMyCityPosChange()
    // After a lost line the city may stand elsewhere, while the camera hasn't moved.
    send('WorldMapViewportAsk')
    this.favoriteBtnNode.active = DATA.UserData.FunctionOn(GameDefine.FunctionKey.Favorite)
    // The finger looks for the map's buttons too, which are the overlay's siblings on the main screen.
    UI.WorldMainUINode = this.node.parent
    findService('taskGuide')?.AddGuideDelegate(this.node)
  }

  override cpnDisable(): void {
    screen.off('resize', this.fitTablet, this)
    // A game reset destroys the canvas before the scene.
    if (UIManager.Instance()) UI.WorldMainUINode = null
  }

  private fitTablet() {
    const scale = GameTools.tabletScale()
    this.keysNode.scale = this.milePointerNode.scale = scale
    // Between the middle of a tablet's screen and the keys at its foot there is room only for the whole arrow.
    this.arrowHomeNode.x = scale === 1 ? 0 : -this.arrowHomeNode.width / 2
    this.minimapNode.scale = smallMapScale()
    this.minimapNode.y = smallMapTop()
  }

  private showThrone() {
    for (const { throne_type, pos_x: x, pos_y: y } of Object.values(TABLE.getTableGroup('throne') ?? {})) {
      const star = STARS[Number(throne_type) as ThroneType]
      if (star) showMark(addMark(this.throneMarks, STAR_SCALE), star, { x, y })
    }
  }

  onFMessage_WorldMapMyCityPosChange(): boolean {
    this.myPointNode.position = getNodePosByMapPos(DATA.UserData.WorldCoord)
    return true
  }

  onFMessage_WorldMapViewportChange({ data }: FMessage<'WorldMapViewportChange'>): boolean {
    const { screenMidPos, homePos, homeInViewport, zoomRatio } = data
    this.showCentre(WMM.getCoordByWorldPos(screenMidPos))
    this.rangeNode.setSize(2.8 / zoomRatio + 8, 4.5 / zoomRatio + 14)
    if (!homeInViewport) this.aimPointer(point(homePos.x - screenMidPos.x, homePos.y - screenMidPos.y))
    this.milePointerNode.active = !homeInViewport
    return true
  }

  private showCentre(tile: Coord) {
    this.curPosLabel.text = coordText(tile.x, tile.y)
    this.rangeNode.position = getNodePosByMapPos(tile)
  }

  /** `x` and `y` lead from the middle of the screen to the city, in map pixels. */
  private aimPointer({ x, y }: Point) {
    this.milePointerNode.angle = ((Math.atan2(y, x) * 180) / Math.PI + 360) % 360
    const [shown, hidden] =
      x < 0 ? [this.distanceLabel2, this.distanceLabel1] : [this.distanceLabel1, this.distanceLabel2]
    shown.node.active = true
    hidden.node.active = false
    shown.text = LOCAL.getText('world_distance', Math.floor(Math.hypot(x, y) / PIXELS_A_KM))
    const { side, top, bottom } = POINTER_BOX
    const share = Math.min(side / Math.abs(x), (y > 0 ? top : bottom) / Math.abs(y), 1)
    this.milePointerNode.setPosition(x * share, y * share)
  }

  clickToMyCastle(): void {
    WMC.showTile(DATA.UserData.WorldCoord)
  }

  OpenWorldSearch(): void {
    UI.OpenUI('WorldUISearch')
  }

  OpenFavoriteList(): void {
    UI.OpenUI('FavoriteListPopup')
  }

  onBtnMinimapClick(): void {
    UI.OpenUI('WorldMinimap')
  }

  clickMinimap({ touch }: TouchEvent): void {
    const touched = pointOn(this.minimapNode, touch.point)
    const tile = touched && tileInFrame(touched)
    if (tile) WMC.showTile(tile)
  }

  collapseMiniMap(): void {
    WMM.miniMapShow = !WMM.miniMapShow
    this.minimapNode.active = WMM.miniMapShow
    stopAllActions(this.arrowNode)
    runAction(this.arrowNode, rotateTo(FOLD.seconds, WMM.miniMapShow ? 0 : FOLD.angle))
  }
}
