import { ITEM } from '#/content/tables/goods/ids'
import { cratePresent } from '#/content/tables/world/deploy'
import type { Reward } from '#/protocol'
import { MarchState, MarchType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import { allianceOf } from '../alliance/Alliance'
import { givePresent } from '../chat/presents'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { sendMail, wordsFor } from '../mail/mails'
import { give } from '../player/rewards'
import type { Errand } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { sitesOf } from '../worldSites/Sites'
import { Crate, dropsOf } from './Drops'

/** The per cent of a crate's items that its carrier keeps, and that an interceptor can take from him. */
export const OWN_SHARE = 50
/** A loaded transport takes so many times as long as an army, and at least so many seconds. */
const SLOW = { factor: 4, least: 120 }

/** The transports that carry a crate now. */
export const loadsOf = sharedSlice(() => new Map<March, Crate>())
const loadOf = (march: March<any>) => loadsOf(march.world.server).get(march)

export const ownShareOf = ({ row }: Crate): Reward => ({
  items: [{ itemId: ITEM.exchangeToken, itemCount: Math.floor((row.reward_count * OWN_SHARE) / 100) }],
})

/** Crates are for the members of alliances that hold a site. */
export function mustHoldSite(player: Player): void {
  const { alliance } = allianceOf(player)
  if (!alliance) throw new Refusal('deploy_026')
  if (sitesOf(player.server).heldBy(alliance).length === 0) throw new Refusal('deploy_027')
}

/** The march to a crate, which becomes a transport when it gets there first. */
export const transport: Errand<Crate> = {
  accepts: tile => tile instanceof Crate,

  check(player, { row }) {
    mustHoldSite(player)
    return { itemId: row.id }
  },

  arrive(march) {
    const { server } = march.world
    dropsOf(server).remove(march.target)
    loadsOf(server).set(march, march.target)
    march.type = MarchType.AIR_DROP_TRANSPORT
  },

  wayHome: (march, usual) => (loadOf(march) ? Math.max(SLOW.least, SLOW.factor * usual) : usual),

  /** Clients draw a loaded transport as marching from the crate to the city, and a robbed one as returning. */
  present(march, record) {
    const crate = loadOf(march)
    if (!crate) return record
    const { begin, target } = record
    return {
      ...record,
      state: MarchState.MARCHING,
      deploy: crate.row.id,
      begin: { bx: target.tx, by: target.ty, bk: target.tk },
      target: { ...target, tx: begin.bx, ty: begin.by },
      marchStartTime: record.returnStartTime,
      marchArrive: record.returnArriveTime,
      returnStartTime: 0,
      returnArriveTime: 0,
    }
  },

  forbids: march => (loadOf(march) ? 'deploy_no_steering' : undefined),

  comeHome(march) {
    const { owner } = march
    const crate = loadOf(march)
    if (!crate) return
    loadsOf(owner.server).delete(march)
    const { alliance } = allianceOf(owner)
    if (alliance) givePresent(alliance, owner, cratePresent(crate.row.id))
    const [name, count] = [
      wordsFor(owner, crate.row.name),
      give(owner, ownShareOf(crate)).items![0]!.itemCount,
    ]
    const content = wordsFor(owner, 'deploy_letter', name, count)
    sendMail(owner, MailType.type_system, { title: wordsFor(owner, 'deploy_delivered'), content })
    owner.push('PUSH_STRTIPS', 'deploy_delivered')
  },
}
