/*
 * Shows the welfare card in one of two kinds and handles its button. onShow settles the kind
 * first; the title and the card follow from it, and a later help update redraws the card alone.
 * For the gift the button sends a claim, whose reply opens the rewards, stores the new claim state
 * and then tells the listeners. For help the button leads on to the help panel and closes this
 * one.
 */
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import type { Label } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { allianceHelp } from '../allianceHelp'
import type { WelfareCard } from './WelfareCard'

const { Help, FakeGift } = AllianceWelfareType

/** Presents the newcomers' gift, which it claims, or the coins of a helper, which the help panel claims. */
export class AllianceWelfarePanel extends BaseUI {
  static override readonly hears = hearing<AllianceWelfarePanel>({ AllianceHelpUpdate: 'draw' })

  titleLabel!: Label
  card!: WelfareCard

  private showType: AllianceWelfareType = Help
  private readonly asker = new Asker(this)

  override onShow(para: [kind?: AllianceWelfareType]): void {
    super.onShow(para)
    this.showType = para[0] ?? Help
    this.titleLabel.text = LOCAL.getText(this.showType === FakeGift ? '110113' : '110111')
    this.draw()
  }

  draw(): void {
    this.card.draw(this.showType)
  }

  onClickRewardBtn(): void {
    if (this.showType === FakeGift) return this.sendCmdAllianceReceiveFakeGift()
    // Outside an alliance the tap just closes the popup.
    if (DATA.UserData.Alliance.isInAlliance()) allianceHelp.ShowView()
    this.close()
  }

  private sendCmdAllianceReceiveFakeGift() {
    this.asker
      .send(RequestId.ALLIANCE_RECEIVE_FAKE_GIFT, {})
      .always(({ data }) => {
        if (!data) return
        if (data.reward)
          UI.OpenUI('CommonRewardPanel', {
            serverReward: data.reward,
            isPay: false,
            needOpenAllianceUI: true,
          })
        // Stored before the event goes out, so that listeners already read the new state. A reply
        // without the field stores 0.
        DATA.UserData.updateHaveReceiveAllianceFakeGift(data.fakeAlReward ?? 0)
        EVENT.emit(EventId.AllianceFakeGiftUpdate)
      })
      // Whoever is refused with the bare id of a text can't get the gift at all.
      .draw(({ text }) => GameTools.JSON_PARSE(text) && this.close())
  }
}
