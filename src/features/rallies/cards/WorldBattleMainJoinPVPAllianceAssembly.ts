import type { Rally } from '#/protocol/rallies'
import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Label } from '@/engine'
import { hearing } from '@/framework/events'
import { avatarIn, targetOf } from '../rules'
import { CountingCard } from './CountingCard'

/** The card on which the player joins a rally. It keeps his march time, by which the screen warns him of being late. */
export class WorldBattleMainJoinPVPAllianceAssembly extends CountingCard {
  /** Others join while the player chooses his troops. */
  static override readonly hears = hearing<WorldBattleMainJoinPVPAllianceAssembly>({
    AssemblyUpdate: 'follow',
    StoreRenewed: 'follow',
  })

  timeLabel!: Label
  marchTimeLabel!: Label

  private rally: Rally | undefined

  protected fill(rally: Rally): void {
    this.rally = rally
    const { name, picture, isCity } = targetOf(rally)
    this.nameLabel.text = isCity ? rally.leaderName : name
    if (isCity) UpdateSpriteFrameByWXUrl(avatarIn(rally.leaderPlayerInfo), this.icon)
    else UpdateSpriteFrame(picture, this.icon)
    const place = { ...rally.leaderPos, power: rally.power }
    this.showWay(place, this.marchTimeLabel, seconds => (this.extras.marchTime = seconds))
    this.cpnUpdate1000MS()
  }

  /** The screen checks the troops against the same record. */
  follow(): void {
    const known = DATA.UserData.AllianceAssemlbyDatas.find(({ teamId }) => sameId(teamId, this.rally?.teamId))
    if (!known) return
    this.rally = this.extras.enemyInfo = known
    this.onFMessage_NBattle_Update_Panels()
  }

  protected countText(placed: number): string {
    const { rallyCapacity, rallySize } = this.rally!
    return `${placed}/${rallyCapacity - rallySize}`
  }

  override cpnUpdate1000MS(): void {
    this.timeLabel.text = this.rally
      ? GameTools.getSimpleTimeShow(this.rally.startTime - DATA.ServerTime)
      : ''
  }
}
