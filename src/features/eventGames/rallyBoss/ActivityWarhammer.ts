/*
 * Shows the time until the next boss, the searches and the rewards left, and guards the two ways
 * into a rally. Opening draws the clock at once, then asks the server for the reward count, which
 * later decides whether joining needs a confirmation. The clock and the searches are redrawn each
 * second.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ActivityView } from '@/features/activities'
import { OnWorldClick } from '@/features/world'
import { RequestId } from '@/net'
import { CONFIRM, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import * as tileChecks from '@/ui/worldMap/checks'
import { searchRallyBoss } from '@/ui/worldMap/searchRallyBoss'

/** New bosses come every three hours, from 01:00 UTC by the device's clock. */
const EVERY = 3 * 3600
const FIRST = 3600

/**
 * Needs both an alliance and a rally hall; one text serves for either lack.
 */
const canRally = () =>
  tileChecks.check(DATA.UserData.Alliance.isInAlliance() && tileChecks.hasRallyHall(), 'warhammer_guide_005')

/** The rally boss's page. It leads to the alliance's rallies, or to a boss on the world map. */
export class ActivityWarhammer extends ActivityView {
  boss_search!: Label
  lastTime!: Label
  remainderCount!: Label

  /**
   * Stays 0 until the server has answered, so a join before that goes through the confirmation.
   */
  private rewardsLeft = 0
  private readonly asker = new Asker(this)

  protected override open(): void {
    this.cpnUpdate1000MS()
    this.asker.fetch(RequestId.ACTIVITY_WATHAMMER_COUNT, {}).draw(({ data }) => {
      // A count of 0 is an answer too and is drawn.
      if (data?.count === undefined) return
      this.rewardsLeft = data.count
      this.remainderCount.text = LOCAL.getText('warhammer_001', data.count)
    })
  }

  override cpnUpdate1000MS(): void {
    // At 02:00 this is (10800 + 3600 - 7200) % 10800 = 7200, two hours until 04:00. Without the
    // added `EVERY` it would be negative there.
    const left = (EVERY + FIRST - (DATA.getfLocalTime % EVERY)) % EVERY
    this.lastTime.text = GameTools.getSimpleTimeShow(left)
    this.boss_search.text = LOCAL.getText('warhammer_refresh_desc002', DATA.UserData.Rally_boss_search)
  }

  onClickJoinHandler(): void {
    if (!canRally() || !tileChecks.checkSwitch(GameDefine.FunctionKey.AlliacneAssemlby, '100349')) return
    const openRallies = () => UI.OpenUI('AllianceAssemlbyPanel')
    if (this.rewardsLeft > 0) return openRallies()
    CONFIRM.ask({
      content: `<color=#373a42>${LOCAL.getText('warhammer_002')}</color>`,
      useRichText: true,
      delegate: this,
      sureCallBack: openRallies,
      btnSureString: LOCAL.getText('warhammer_003'),
    })
  }

  onClickinitiateHandler(): void {
    // Without searches left the click leads to the world map, and alliance and hall aren't
    // checked.
    if (!tileChecks.check(DATA.UserData.Rally_boss_search > 0, 'warhammer_no_searches')) OnWorldClick()
    else if (canRally()) this.asker.through(settled => searchRallyBoss(this, settled, true))
  }

  onClickDetailHandler(): void {
    UI.OpenUI('ActivityWarhammerDetail')
  }
}
