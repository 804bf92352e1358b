import { AllianceTerritoryBuildStatus, MemberDynamicType } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceDynamicData } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'

const { territory_build, territory_complete, alliance_science } = MemberDynamicType
/** The name and the avatar address of a player who has no profile. */
const NOBODY = 'default'

/** One line of the alliance's news. No panel of the game lists them yet. */
export class AllianceDynamicItem extends ComponentBase {
  /** Shades every other row. */
  imgSelect!: Node
  headIcon!: Avatar
  labEvent!: Label
  labTime!: Label

  private entry?: AllianceDynamicData

  UpdateItem(entry: AllianceDynamicData | undefined, index: number): void {
    this.imgSelect.active = index % 2 === 0
    this.entry = entry
    if (!entry) return
    const isNobody = entry.getName() === NOBODY && entry.getIcon() === NOBODY
    const name = isNobody ? LOCAL.getText('102115') : entry.getName()
    if (entry.event === alliance_science) this.headIcon.showPicture('icon/flask')
    else if (isNobody) this.headIcon.showNobody()
    else this.headIcon.show(entry.getIcon())
    const isWhole = entry.event === territory_build || entry.event === territory_complete
    this.labEvent.text = (isWhole ? '' : name) + entry.getDetailStr()
    this.labTime.text = GameTools.getTimeShow(DATA.ServerTime - entry.time) + LOCAL.getText('110105')
  }

  /** News of a building site leads to its donations, while it is being built. */
  onItemClick(): void {
    if (this.entry?.event !== territory_build || this.entry.params.length !== 3) return
    const uid = Number(this.entry.params[2])
    const building = DATA.UserData.Alliance.territoryData.getTerritoryItemDataByUid(uid)
    if (building?.State === AllianceTerritoryBuildStatus.Building) UI.OpenUI('AllianceBuildingPanel', uid)
  }
}
