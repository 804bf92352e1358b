import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { ItemTittleType } from '@/data/bag'
import type { Node } from '@/engine'
import { GuideData } from '@/features/guide'
import { findService } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { isAt } from './isAt'
import type { MainUI } from './MainUI'
import { MainUiUnlockLv } from './unlockLevels'

const { FunctionKey, GuideState } = GameDefine
const isOn = (key: GameDefine.FunctionKey) => DATA.UserData.FunctionOn(key)
const isLevel = (level: number) => DATA.UserData.Level >= level
/** What a setting's level opens; nothing without the setting. */
const opensAt = (setting: number) => {
  const level = GameTools.getDataConfigData(setting)
  return level !== '' && isLevel(Number(level))
}

/** Which parts of the main screen show: by scene, level, the server's switches and the tutorial. */
export class MainGates {
  rightIconsNode!: Node
  leftIconsNode!: Node
  rightBottomIconsNode!: Node
  Top!: Node
  ChatNode!: Node
  QuestNode!: Node
  DailyQuestNode!: Node
  Bottom!: Node
  BtnBuild!: Node
  BtnWorld!: Node
  /** On the build button: something new can be built. */
  NodeNewBuilding!: Node
  bagNode!: Node
  mailBtn!: Node
  allianceBtn!: Node
  /** The player has never been in an alliance. */
  allianceFirstJoinNode!: Node
  HeroBtn!: Node
  HeroBtnTip!: Node
  btnPowerRank!: Node
  countryBtn!: Node
  countryBtnTipNode!: Node

  ShowBtnSign(this: MainUI): void {
    const isHome = isAt(SceneName.HOME)
    this.updateCountryBtn()
    this.showForPlayer()
    this.QuestNode.active = this.Top.active = true
    for (const [name, level] of [
      ['Layout_Right', MainUiUnlockLv.rightIconsNode],
      ['Layout_Right2', MainUiUnlockLv.rightIconsNode2],
    ] as const) {
      const column = this.rightIconsNode.find(name)
      if (column) column.active = isLevel(level)
    }
    this.leftIconsNode.active = isHome && isLevel(MainUiUnlockLv.leftIconsNode)
    this.settingChangeCallBack()
    this.allianceBtn.active = isOn(FunctionKey.Alliance) && opensAt(9903)
    this.allianceFirstJoinNode.active = !DATA.UserData.IsJoinedAllianceBefore
    this.HeroBtn.active = opensAt(24001)
    this.HeroBtnTip.active = findService('heroes')?.isHaveFreeTimes() ?? false
  }

  /** What the tutorial hides, too. */
  private showForPlayer(this: MainUI) {
    const hasArmyBox = DATA.UserData.getItemListByBagType(ItemTittleType.type_army).length > 0
    this.BtnWorld.active = isAt(SceneName.HOME) && isLevel(MainUiUnlockLv.worldBtn)
    this.ChatNode.active = isOn(FunctionKey.Chat) && isLevel(MainUiUnlockLv.chat)
    this.mailBtn.active = isOn(FunctionKey.Mail) && isLevel(MainUiUnlockLv.mailBtn)
    this.bagNode.active = isOn(FunctionKey.Bag) && (isLevel(MainUiUnlockLv.bagBtn) || hasArmyBox)
  }

  checkShowAllNodeByGuide(this: MainUI): void {
    const guide = GuideData.getInst()
    const isHome = isAt(SceneName.HOME)
    const isWorld = isAt(SceneName.WORLD)
    if (guide.GuideStep === GuideState.None) return
    if (guide.IsInGuide) {
      const { BtnBuild, BtnWorld, btnPowerRank, QuestNode, ChatNode, mailBtn, bagNode, Top } = this
      for (const node of [BtnBuild, BtnWorld, btnPowerRank, QuestNode, ChatNode, mailBtn, bagNode, Top])
        node.active = false
    } else {
      this.showForPlayer()
      this.BtnBuild.active = isHome
      this.QuestNode.active = true
      this.btnPowerRank.active = isWorld && isOn(FunctionKey.Share)
    }
    // Building and clearing on the island take energy as well as what the world offers.
    this.powerNode.active = this.ProgressEnergy.node.active = isHome || isWorld
  }

  /** On the world map: which country the player fights for. */
  updateCountryBtn(this: MainUI): void {
    const isWorld = isAt(SceneName.WORLD)
    const { WorldId, MilitaryChallengeNum } = DATA.UserData
    this.countryBtn.active = isWorld && isOn(FunctionKey.battle_rank) && WorldId > 0
    if (isWorld && GameTools.getDataConfigData(5058))
      this.countryBtnTipNode.active = opensAt(5058) && (MilitaryChallengeNum ?? 0) > 0
  }

  BuildingUpdate(this: MainUI): void {
    const rows = findService('buildingList')?.GetBuildingList() ?? []
    this.NodeNewBuilding.active = rows.some(row => row.build_count === 1 && isLevel(row.player_level))
  }

  setDailyQuest(this: MainUI): void {
    this.DailyQuestNode.active = isLevel(NumUtil.toInt(GameTools.getDataConfigData(9962)))
  }
}
