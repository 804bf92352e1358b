/*
 * Keeps one mark on the small map for each crate it draws, following the stored air drop data. It
 * draws all crates on load, and again when an update comes without a change. A push about one
 * crate removes or redraws its mark, or plays a landing effect first if the crate has just been
 * dropped. The pushes only name the crate: its state is read from DATA, which must therefore be up
 * to date before the event.
 */
import type { PushOf } from '#/protocol'
import type { CrateRecord } from '#/protocol/airDrops'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { CRATE_GONE } from '@/core/world'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { instantiate, type Prefab, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { addMark, getNodePosByMapPos, showMark } from './frame'

const UNTOUCHED = 0
/** The `op` of a push about a crate that has just been dropped. */
const DROPPED = 1
const LANDING_SECONDS = 1.4
const MARK_SCALE = 0.8

const dropOf = (id: string) => DATA.UserData.AirDropData.Points.find(drop => sameId(drop.id, id))
const isThere = (drop?: CrateRecord): drop is CrateRecord => drop !== undefined && drop.state !== CRATE_GONE
const tileOf = (drop: CrateRecord) => GameTools.getWorldPosByServerPointId(drop.point)

/** The crates of the air drop on the overlay's small map; its node is their parent. */
export class AirDropMarks extends ComponentBase {
  airDropEffect!: Prefab

  private readonly AirDropPool = new Map<string, Sprite>()
  /**
   * Ids of crates whose effect is still playing; they have no mark in the pool yet.
   */
  private readonly landing = new Set<string>()

  /** Crates also come and go while the small map is folded. */
  override cpnLoad(): void {
    EVENT.on('WorldAirDropUpdate', this.WorldAirDropUpdate, this)
    this.drawAll()
  }

  override cpnDestroy(): void {
    EVENT.off('WorldAirDropUpdate', this.WorldAirDropUpdate, this)
  }

  private drawAll() {
    // Must go with the clearing below: a landing still pending would otherwise add a second mark
    // for a crate drawn here.
    this.cpnUnscheduleAllCallbacks()
    this.landing.clear()
    this.node.destroyChildren()
    this.AirDropPool.clear()
    for (const drop of DATA.UserData.AirDropData.Points) this.add(drop)
  }

  private WorldAirDropUpdate(change?: PushOf<'PUSH_AIRDROP_DROP_CHANGE'>) {
    if (!change) return this.drawAll()
    if (!change.info) return
    const id = String(change.info.id)
    const [drop, mark] = [dropOf(id), this.AirDropPool.get(id)]
    if (!isThere(drop)) {
      mark?.node.destroy()
      this.AirDropPool.delete(id)
    } else if (mark) draw(mark, drop)
    else if (change.op === DROPPED && !this.landing.has(id)) this.land(id, drop)
  }

  private land(id: string, drop: CrateRecord) {
    const effect = instantiate(this.airDropEffect)
    effect.position = getNodePosByMapPos(tileOf(drop))
    this.node.addChild(effect)
    this.landing.add(id)
    const landed = () => {
      this.landing.delete(id)
      effect.destroy()
      // The crate is looked up again because it may have been taken or changed while the effect
      // played.
      const now = dropOf(id)
      if (isThere(now)) this.add(now)
    }
    this.cpnScheduleOnce(this, landed, LANDING_SECONDS)
  }

  private add(drop: CrateRecord) {
    const mark = addMark(this.node, MARK_SCALE)
    draw(mark, drop)
    this.AirDropPool.set(String(drop.id), mark)
  }
}

function draw(mark: Sprite, drop: CrateRecord) {
  // An untouched crate shows its quality, 1 if the table gives none; any other state shows icon 0.
  // Quality 3 thus picks minimap_airdrop3.
  const quality =
    drop.state === UNTOUCHED ? (TABLE.getTableDataById('deploy', drop.item)?.plot_quality ?? 1) : 0
  showMark(mark, `minimap_airdrop${quality}`, tileOf(drop))
}
