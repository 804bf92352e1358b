/*
 * Keeps a node with border lines for the alliance squares near the view. refresh compares the
 * service's squares with the pool of drawn ones, adding those that came near and removing those
 * that went out of range. A change of land or of the player's alliance clears the pool and draws
 * afresh, since outlines and colours depend on more than one square. The lines are borrowed from
 * the scene's pools and must go back there before their border node is destroyed.
 */
import { Tile_H, Tile_W, tileCentre } from '@/core/world'
import { DATA } from '@/data'
import { moveTo, Node, parallel, point, repeatForever, runAction, scaleTo, sequence } from '@/engine'
import type { AllianceTerritoryInfo, MapLayer, WorldMapComponent } from '@/features/world'
import { service } from '@/framework/service'
import { drawOneLine, FOREIGN_LAND, OWN_LAND, removeLines } from './lines'
import { outline } from './outline'

/** Pixels around the view box within which a square's anchor must lie for its border to exist. */
const marginOf = ({ w }: AllianceTerritoryInfo) => 300 + w * Tile_W
const SPREAD = { seconds: 3, thickness: 5 }

const holder = (x: number, y: number) => service('worldTerritory').getAllianceDataByPoint(x, y)

/** Outlines the alliances' land near the view. */
export class TerritoryBorders implements MapLayer {
  /**
   * Keyed by the square object itself, so a new object for the same land counts as another square.
   */
  private readonly AllianceAroundNodePool = new Map<AllianceTerritoryInfo, Node>()
  /** The alliance whose land is drawn as the player's own. */
  private ownId = DATA.UserData.Alliance.Aid

  constructor(private readonly scene: WorldMapComponent) {}

  refresh(): void {
    for (const square of service('worldTerritory').AllianceTerritory.values()) {
      if (!this.scene.model.checkCoordIsInView(square, marginOf(square))) this.remove(square)
      else if (!this.AllianceAroundNodePool.has(square)) this.AddAroundLine(square)
    }
  }

  update(): void {
    if (this.ownId !== DATA.UserData.Alliance.Aid) this.rebuild()
  }

  leave(): void {
    // Walks the drawn squares, not the service's, so borders of land that no longer exists go too.
    // Deleting the current key while iterating a Map is well defined.
    for (const square of this.AllianceAroundNodePool.keys()) this.remove(square)
  }

  onFMessage_AllianceTerritoryUpdate(): boolean {
    this.rebuild()
    return true
  }

  /** A square that comes or goes also changes the outlines of its neighbours. */
  private rebuild() {
    this.ownId = DATA.UserData.Alliance.Aid
    this.leave()
    this.refresh()
  }

  private AddAroundLine(square: AllianceTerritoryInfo) {
    const { pools, worldNode } = this.scene
    // The test for a positive owner keeps throne land, whose owner is -1, from ever counting as
    // the player's.
    const isOwn = square.owner > 0 && square.owner === this.ownId
    const border = new Node(String(square.w))
    const anchor = tileCentre(square)
    // Pieces are measured from the square's centre, which lies half a tile's height below the
    // centre of its anchor tile.
    border.setPosition(anchor.x, anchor.y - Tile_H / 2)
    worldNode.areaNode.addChild(border)
    this.AllianceAroundNodePool.set(square, border)
    for (const piece of outline(square, holder, 'alliance'))
      drawOneLine(pools, border, piece, isOwn ? OWN_LAND : FOREIGN_LAND)
    // Own land gets a second, moving outline that also runs between neighbouring buildings of the
    // alliance, where the fixed one has a gap.
    if (isOwn)
      for (const piece of outline(square, holder, 'building'))
        this.SpreadAnime(drawOneLine(pools, border, piece, OWN_LAND))
  }

  /** Lets a line grow out of the square's centre, again and again. */
  private SpreadAnime(line: Node) {
    // Read before the first gather, which overwrites the position that the line must travel back
    // to.
    const { position, scaleY } = line
    const gather = () => {
      line.position = point()
      line.setScale(0, scaleY)
    }
    line.name = 'anime'
    line.height = SPREAD.thickness
    gather()
    const spread = parallel(moveTo(SPREAD.seconds, position), scaleTo(SPREAD.seconds, 1, scaleY))
    // After three seconds at full length the line snaps back to the centre, and the next round
    // starts from there.
    runAction(line, repeatForever(sequence(spread, this.scene.cpnCallFunc(gather))))
  }

  private remove(square: AllianceTerritoryInfo) {
    const border = this.AllianceAroundNodePool.get(square)
    if (!border) return
    this.AllianceAroundNodePool.delete(square)
    removeLines(this.scene.pools, border)
    border.destroy()
  }
}
