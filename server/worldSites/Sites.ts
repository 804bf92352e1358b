import district from '#/content/tables/world/district'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { getNeighborAreas } from '@/core/tools/grid/worldGrid'
import { districtOf, Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import { clearTimer } from '@/engine'
import type { Alliance } from '../alliance/Alliance'
import { sharedSlice } from '../core/Slices'
import { setting } from '../core/settings'
import { at, seconds } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { effectsOn } from '../player/buffs'
import { cityOf } from '../world/cities/City'
import { centreOf, FIRST_PROVINCE } from '../world/cities/settling'
import { firstAround, nearest } from '../world/map/places'
import { isNeighbour } from '../world/neighbours/neighbours'
import { type World, worldOf } from '../world/World'
import { Site } from './Site'

/** Seconds of a fight, and of the peace after it. */
const SITE_PHASE = 600
const MOST_SITES = setting(SETTING.mostAllianceSites)
const DISTRICTS_IN_ROW = 8

/** All world sites. Neighbouring ones take turns, so half of them are always open to attack. */
export class Sites {
  readonly all: Site[]
  /** When every site changes its state, in seconds. */
  nextTime = 0
  private timer = 0

  constructor(readonly world: World) {
    this.all = district.rows.filter(row => row.stronghold_level > 0).map(row => this.build(row))
    this.schedule()
  }

  get records() {
    return this.all.map(site => site.record)
  }

  heldBy(alliance: Alliance): Site[] {
    return this.all.filter(({ holder }) => holder === alliance)
  }

  /** Gives a ready-made alliance a site of level 1 near its leader. Neighbours leave the first province's to the rich player. */
  furnish(alliance: Alliance): void {
    const { leader } = alliance
    const home = cityOf(leader).place
    const reserved = isNeighbour(leader) ? districtOf(centreOf(FIRST_PROVINCE)) : undefined
    const free = this.all.filter(
      ({ occupier, row }) => !occupier && row.stronghold_level === 1 && row.id !== reserved,
    )
    const site = home && nearest(home, free)
    if (!site) return
    site.holder = alliance
    site.handTo({ lord: leader, alliance })
  }

  private build(row: Site['row']): Site {
    const { tiles } = this.world
    const [column, line] = [
      (row.display_id - 1) % DISTRICTS_IN_ROW,
      Math.floor((row.display_id - 1) / DISTRICTS_IN_ROW),
    ]
    const middle = {
      x: ((column + 0.5) * Tile_Count_X) / DISTRICTS_IN_ROW,
      y: ((line + 0.5) * Tile_Count_Y) / DISTRICTS_IN_ROW,
    }
    const place = firstAround(middle, one => tiles.isFree(one, 4))
    const site = new Site(this, row, place, (column + line) % 2 === 1)
    tiles.put(site)
    return site
  }

  private schedule() {
    this.nextTime = seconds() + SITE_PHASE
    clearTimer(this.timer)
    this.timer = at(this.nextTime, () => this.endPhase())
  }

  /** Ends every fight and every peace now. */
  endPhase(): void {
    this.schedule()
    const contested = this.all.filter(site => site.isContested)
    // Losses count first: they may make room for a site that the same alliance has taken.
    for (const site of contested) if (site.holder && !site.isOccupiedBy(site.holder)) site.holder = undefined
    for (const site of contested) this.award(site)
    for (const site of this.all) site.turn()
    this.tellAll()
  }

  tellAll(): void {
    this.world.server.broadcast('WORLD_SITES_PUSH', { worldWonders: this.records })
  }

  /** At the end of a fight the occupiers keep the site if they may hold it. */
  private award(site: Site) {
    if (!site.occupier || site.holder) return
    const { lord, alliance } = site.occupier
    const isKept = this.mayHold(alliance, site)
    const sentHome = isKept ? [] : site.garrison.map(({ owner }) => owner)
    if (isKept) site.holder = alliance
    else site.abandon()
    for (const player of new Set([lord, ...sentHome])) {
      const name = wordsFor(player, site.row.name_default)
      const content = wordsFor(player, isKept ? 'site_mail_kept' : 'site_mail_not_kept', name)
      sendMail(player, MailType.type_system, { title: name, content })
    }
  }

  /** An alliance begins with a site of level 1, and goes on from district to district up to its limit. */
  private mayHold(alliance: Alliance, { row }: Site): boolean {
    const held = this.heldBy(alliance)
    const limit = MOST_SITES + effectsOn(alliance.leader, GameDefine.BuffType.WorldSiteNum).flat
    if (held.length >= limit) return false
    if (held.length === 0) return row.stronghold_level === 1
    return held.some(one => getNeighborAreas(row.display_id).includes(one.row.display_id))
  }
}

export const sitesOf = sharedSlice(server => new Sites(worldOf(server)))
