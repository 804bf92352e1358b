import type { Mail } from '#/protocol/mail'
import { GameTools } from '@/core/tools'
import { type Coord, sameCoord } from '@/core/world'
import { DATA } from '@/data'
import { MailType } from '@/data/mail/MailType'
import type { ComponentBase, TimeoutHandle } from '@/framework/component'
import type { FMessage } from '@/framework/messages'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import type { MapLayer } from '../extensions'

/** Milliseconds for which the scouting animation covers the screen. */
const WAIT = 3000
/** Seconds after which a report no longer counts as this scout's. */
const FRESH = 120

interface Scout {
  point: Coord
  /** The newest report when it was sent. */
  before: Mail['mailId'] | undefined
  /** Undefined until the server has answered. */
  hasSucceeded?: boolean
}

/** Carries out the scouts that tile popups order, and opens their report. */
export class WorldMapScoutView implements MapLayer {
  private timer: TimeoutHandle | undefined

  constructor(private readonly scene: ComponentBase) {}

  leave(): void {
    this.scene.cpnClearTimeout(this.timer)
  }

  onFMessage_WorldMapScout({ data }: FMessage<'WorldMapScout'>): boolean {
    this.start(RequestId.WORLDMAP_SCOUT, data)
    return true
  }

  onFMessage_WorldMapSuperScout({ data }: FMessage<'WorldMapSuperScout'>): boolean {
    this.start(RequestId.WORLDMAP_SUPER_SCOUT, data)
    return true
  }

  private start(
    request: typeof RequestId.WORLDMAP_SCOUT | typeof RequestId.WORLDMAP_SUPER_SCOUT,
    point: Coord,
  ) {
    // Each scout costs energy or gold.
    if (NET.isBehind()) return
    const scout: Scout = { point, before: newestReport()?.mailId }
    UI.OpenUI('WorldMapScoutPanel')
    this.scene.cpnClearTimeout(this.timer)
    this.timer = this.scene.cpnSetTimeout(() => finish(scout), WAIT)
    NET.send(request, point, ({ data }) => {
      scout.hasSucceeded = Boolean(data)
    })
  }
}

const newestReport = (): Mail | undefined => DATA.UserData.MailList(MailType.type_scout)[0]

function finish({ point, before, hasSucceeded }: Scout) {
  UI.CloseUI('WorldMapScoutPanel')
  if (hasSucceeded !== undefined) tip(hasSucceeded ? '110141' : '110142')
  // After a refusal, a report about this tile can only be an older one.
  if (hasSucceeded === false) return
  const mail = newestReport()
  const target: Coord | undefined = GameTools.JSON_PARSE(mail?.content)?.pointStr
  const isNew = mail && mail.mailId !== before && DATA.ServerTime - mail.sendTime < FRESH
  if (!isNew || !target || !sameCoord(target, point)) return tip('scout_report_late')
  // Closing the report leads back to the map, not to the list of mails.
  mail.isback = 0
  UI.OpenUI('NBattleReportMail', mail, [mail], [], [mail])
}
