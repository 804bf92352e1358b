/*
 * Maps the names of panels to ready-made sample arguments, so that a test can open each of these
 * panels without a game behind it. The mapped type ties every entry to the argument list of its
 * own panel, so a changed signature shows up at compile time, except where a cast silences the
 * check. All values are built once, when the module is first imported: the rows of the shop and
 * item tables and the first tutorial scene are read at that moment, so those tables must be usable
 * by then. Every later use gets the same objects, not fresh copies.
 */
import { equipment, ITEM, skillBook } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import shop from '#/content/tables/shop/shop'
import { ChangeNameType } from '@/core/const/profile'
import { AllianceData, AllianceScienceItemData } from '@/data/alliance'
import { ItemData } from '@/data/bag'
import type { HeroData } from '@/data/heroes'
import type { BuildingData } from '@/data/home'
import type { ServerData } from '@/data/player/ServerData'
import type { TalentChange } from '@/features/heroes/talents/talents'
import { SCENES } from '@/features/tutorial/progress/scenes'
import { FMessage } from '@/framework/messages'
import { UITYPEPOP } from '@/ui'
import type { PanelArgs, PanelName } from '@/ui/panels'
import { some } from './some'

/**
 * One object serves all the hero panels below, and HeroStarRiseSuccessPopup gets it as both of its
 * arguments. A panel that writes to it changes what the panels opened afterwards receive. The cast
 * lets fields of HeroData be left out, so a panel that starts to read another field finds
 * undefined at run time, with no compile error here.
 */
const HERO = { Id: 101, Name: '', Source: '1', Star: 1, Level: 1, Quality: 3, PatchId: 0 } as HeroData
/**
 * Holds a reference to HERO, so it has to be declared after it. Old and new are equal on purpose
 * of simplicity: talent 1 becomes talent 1, and the bonus goes from 0 to 0, a difference of 0. Two
 * talent popups share this object.
 */
const TALENT_CHANGE = { heroData: HERO, nowTalentId: 1, newTalentId: 1, nowAdd: 0, newAdd: 0 } as TalentChange

/** What panels can't do without; the others are opened with nothing. */
export const PANEL_ARGUMENTS: { [Name in PanelName]?: PanelArgs<Name> } = {
  StoreSheet: [1, () => {}],
  ActivityExchangeSelectPanel: [{ aid: 30, tid: 3, max: 3, itemId: ITEM.exchangeToken }],
  DailyQuestRefreshConfirmComponent: [{ questId: 2055 }],
  ActivityReverseCardTaskPanel: [53],
  ActivityReverseRewardPopupPanel: [
    new FMessage('MVC_ActivityReverseRewardPopupView_POPUP', {
      data: { lines: '1,1,1', name: '' },
      index: 0,
    }),
  ],
  BagDeleteItemPanel: [Object.assign(new ItemData(), { ItemId: ITEM.rose, Amount: 1 })],
  AllianceMainOtherPopup: [new AllianceData(some({ basic: { symbolTotem: 1 } }))],
  AllianceRecommendPopup: [new AllianceData(some({ basic: { symbolTotem: 1 } }))],
  AllianceColorPanel: [1, () => {}],
  AllianceMemberManagePopup: [{ uid: 1, rank: 1 }],
  AllianceChangeRankPopup: [{ uid: 1, rank: 1 }],
  AllianceSciencePopup: [new AllianceScienceItemData()],
  AllianceDonateConfirmPanel: [new AllianceScienceItemData()],
  FavoriteAddPopup: [{ type: 1, tileX: 60, tileY: 530, extData: {} }],
  BagSelectArmyPanel: [{ itemId: ITEM.lineChooser, itemCount: 1 }],
  IntroductingPanel: [28_210],
  ItemNumSelectPanel: [
    { isShopBuy: true, shopConfig: shop.row(1), minCounts: 1, maxCounts: 5, defaultCounts: 1 },
  ],
  ArmyEquipComposePopup: [equipment(3, 1), 101, 2],
  ScienceLearnPanel: [311_008],
  BuildingRecyclePanel: [4141],
  ChangeNamePanel: [ChangeNameType.NICKNAME],
  CharacterDeletePanel: [
    { Uid: 7, serverNickName: 'Ann', Level: 1, PlayerInfo: { getDisplayAvatarUrl: () => '' } } as ServerData,
  ],
  ChatPrivatePanel: [{ uid: '100002' }],
  FriendInviteDetail: [19],
  HeroDetailPopup: [HERO],
  HeroPropertyPopup: [HERO],
  HeroForgottenSkillPop: [{ heroData: HERO, skill: { skillId: 101 } as never, pos: 0 }],
  HeroGetPatchPopup: [HERO],
  HeroConvertPatchPopup: [HERO],
  HeroStarRiseSuccessPopup: [HERO, HERO],
  heroSkillupPop: [{ id: skillBook(1, 1) }],
  herobreakItemPop: [{ Data: item.row(skillBook(1, 1)), Amount: 4 } as unknown as ItemData],
  heroLearnSkill: [{ isBarn: true }],
  heroLearnTalent: [HERO],
  heroGetTenTalentPopup: [TALENT_CHANGE],
  heroTalentExchangePop: [TALENT_CHANGE],
  RewardItemPanel: [
    { type: UITYPEPOP.REWARDITEM, data: { nam: 'Tin bear', icon: 'UI/ko_icon_army/army_land_3', type: 1 } },
  ],
  SpeedCDPanel: [{ speedUpType: 1, queueId: '' }],
  WareHouseLearnPanel: [
    ITEM.warehouseSlot,
    1,
    { warehouseId: 1, itemId: 2701, latticeNum: 1, addLatticeNum: 0 },
  ],
  WareHouseMergePanel: [{ Id: '1' } as BuildingData],
  TreasurePanel: [ITEM.treasureBox, 1],
  NewGuideDoctorPanel: [{}],
  NewGuideNickPanel: [SCENES[0]!],
  NpcNoticePanel: [{ id: 1, type: 2, txt: 'dialog_1' }],
  ProbabilityPanel: [{ type: 1, params: 1 }],
  AllianceFortressTroopPanel: [{ buildUid: 1 }],
  SimpleDescTips: [{ x: 0, y: 0 }, 'tip'],
  monthlyAdvanceCardPanel: [5001],
  vipGiftPop: [{ id: 15101, vipLevel: 1 }],
}
