/*
 * Asks the server, as soon as it is constructed, whether a transport may be intercepted and what
 * it carries. The reply sets `verdict` and puts the loot on the panel's label. `start` sends no
 * question of its own but relies on that stored verdict, so a click before the reply is answered
 * as `NotNow`.
 */
import type { ReplyOf } from '#/protocol'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { MarchState } from '@/core/world'
import { DATA } from '@/data'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { takeTurns } from '@/ui/effects/takeTurns'
import { AirDropMarchIntercept } from '@/ui/worldMap/airDropMarches'
import { MARCHES } from '../Marches'
import type { MarchRecord } from '../MarchRecord'
import { checkFreeMarchSlot } from '../marchSlots'
import type { WorldMarchDetailInfoComponent } from './WorldMarchDetailInfoComponent'

/** The server's verdict on an interception. */
enum MarchAttackState {
  Refused = -1,
  NotNow = 0,
  Allowed = 1,
}
/** The row of "data_config" by which a transport's items are multiplied. */
const LOOT_FACTOR = 28212

/** What the march details add for an air-drop transport: its loot, and the way to intercept it. */
export class Interception {
  /**
   * Stays at this value for a returning march, about which nothing is asked, and after a reply
   * without data.
   */
  private verdict = MarchAttackState.NotNow

  constructor(
    private readonly panel: WorldMarchDetailInfoComponent,
    private readonly march: MarchRecord,
  ) {
    if (march.marchState === MarchState.RETURNING) return
    new Asker(panel)
      .fetch(RequestId.PRE_INTERCEPT_AIRDROP_MARCH, { marchId: march.marchId })
      .draw(({ data }) => {
        if (!data) return
        this.verdict = data.be_move
        this.showLoot(data)
      })
  }

  start(): void {
    const { Alliance } = DATA.UserData
    const { marchId } = this.march
    // Must precede the next check, which needs the alliance's id.
    if (!Alliance.isInAlliance()) return tip('deploy_026')
    if (DATA.UserData.getWorldSiteNumOwned(Alliance.Aid) === 0) return tip('deploy_027')
    // The record can vanish while the panel is open, for instance when the march comes home. The
    // click then does nothing.
    if (!MARCHES.march.has(marchId)) return
    if (this.verdict === MarchAttackState.NotNow) return tip('deploy_016')
    if (this.verdict === MarchAttackState.Refused) return tip('deploy_028')
    // Only `Allowed` gets this far. The slot is checked last, since that may open an offer to the
    // player.
    if (checkFreeMarchSlot('101145')) AirDropMarchIntercept(marchId)
  }

  /** The loot and the time left take turns in one place. */
  private showLoot({ item, rate }: ReplyOf<'PRE_INTERCEPT_AIRDROP_MARCH'>) {
    const crate = item === undefined ? undefined : TABLE.getTableDataById('deploy', item)
    // Without a known crate or a rate, the label isn't touched and the time left keeps its place
    // alone.
    if (!crate || rate === undefined) return
    const factor = Number.parseInt(String(GameTools.getDataConfigData(LOOT_FACTOR)), 10)
    const { labAirDropCount: loot, remainingTime: time } = this.panel
    // `rate` counts in hundredths, and fractions are dropped: a count of 10, a factor of 3 and a
    // rate of 25 make 7.5, shown as 7.
    loot.text = LOCAL.getText('deploy_023', Math.floor((crate.reward_count * factor * rate) / 100))
    loot.node.active = true
    takeTurns(time.node, loot.node)
  }
}
