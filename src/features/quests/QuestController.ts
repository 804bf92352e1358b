/*
 * Picks and orders quests for the views, works out prices, and turns claims and swaps into
 * requests. Quests and counts are read from `DATA.UserData` on each call, so the lists are as
 * fresh as the store. Requests go out through `ask`, which passes on only answers with data. These
 * change the store before an event or message goes out, because views redraw from it.
 */
import type { Params, Payload, Sendable } from '#/protocol'
import { EventId, GameDefine, MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { QuestData } from '@/data/quests'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { provide, service, withService } from '@/framework/service'
import { NET, RequestId, SingleRequest } from '@/net'
import { UI } from '@/ui'

const { UN_FINISHED, CAN_REWARD } = GameDefine.QuestState
const BOX_WAITS = GameDefine.DailyQuestBoxState.CAN_REWARD
const MAIN_TASK = 1
const MOST_LISTED = 20
const REFUGEE_ACTIVITY = 59
/** A quest with this multiple is too good to be swapped unasked. */
const BEST_MULTIPLE = 5

/**
 * Reads a configured list as whole numbers and drops pieces that are none: '5', 'x', '10' give [5,
 * 10]. A dropped piece moves those after it one place forward.
 */
const settings = (id: number) =>
  GameTools.convertStringToArray(GameTools.getDataConfigData(id))
    .map(piece => Number.parseInt(piece, 10))
    .filter(Number.isFinite)
/**
 * Undefined for a quest that is not in the store. The callers' state checks then fail, and nothing
 * is sent.
 */
const dailyQuest = (id: number) => DATA.UserData.DailyQuests.find(({ Id }) => Id === id)

/** Chooses the quests that views list, and sends all quest requests. The quests themselves are in the store. */
export class QuestController {
  static get Instance(): QuestController {
    return service('quests')
  }

  private readonly requests = new SingleRequest()

  // ── settings ──

  getMaxCounts = (): number => setting(SETTING.dailyQuestsADay)
  getRefreshMaxFreeCounts = (): number => setting(SETTING.freeQuestRefreshesADay)
  /**
   * Finishing a quest at once has the price of a paid swap: both read the same setting.
   */
  getFinishedCost = (): number => this.getRrefreshPrice
  getDailyQuestLimitLevel = (): number => setting(SETTING.dailyQuestsLevel)
  getMainQuestLimitLevel = (): number => setting(SETTING.dailyQuestsButtonLevel)
  getChapterQuestLimitLevel = (): number => setting(9961)

  get getRrefreshPrice(): number {
    return setting(SETTING.dailyQuestPrice)
  }

  /** How many finished quests open each box. */
  get dailyQuestBoxCountsArray(): number[] {
    return settings(SETTING.dailyChestQuests)
  }

  /**
   * Looks for the activity on each read, so the rewards switch as soon as it appears or goes.
   */
  get dailyQuestBoxRewardIdArray(): number[] {
    return settings(
      service('activity').getActivityByActivityId(REFUGEE_ACTIVITY)
        ? SETTING.refugeeChestRewards
        : SETTING.dailyChestRewards,
    )
  }

  get freeRefreshesLeft(): number {
    // Stays at 0 when more were used than the setting allows: 3 allowed and 4 used give 0, not -1.
    return Math.max(0, this.getRefreshMaxFreeCounts() - DATA.UserData.getDailyQuestFreeRefreshCount)
  }

  getRefreshCost(): number {
    return this.freeRefreshesLeft > 0 ? 0 : this.getRrefreshPrice
  }

  // ── what views list ──

  readonly questSort = GameTools.QuestSort

  /** All main quests whose reward has not been taken, the claimable ones first. */
  getOpenMainQuests(): QuestData[] {
    // `filter` makes a new array, so sorting in place leaves the order in the store alone.
    const main = DATA.UserData.Quests.filter(({ Data }) => Number(Data?.task_type) === MAIN_TASK)
    main.sort(this.questSort)
    // Picks the claimable quests, then the unfinished ones, each group still in the order of
    // `questSort`. Quests in other states drop out here.
    return [CAN_REWARD, UN_FINISHED].flatMap(state => main.filter(({ State }) => State === state))
  }

  getShowMainQuest(): QuestData[] {
    return this.getOpenMainQuests().slice(0, MOST_LISTED)
  }

  getShowDailyQuest(): QuestData[] {
    // Claimable quests rank -1 and so come first; the rest follow by state, and equal ranks by id.
    // `toSorted` copies, which keeps the places in the store that `getDailyQuestByIndex` counts
    // by.
    const rank = ({ State }: QuestData) => (State === CAN_REWARD ? -1 : State)
    return DATA.UserData.DailyQuests.toSorted((a, b) => rank(a) - rank(b) || a.Id - b.Id)
  }

  /** Finds a daily quest by its place in the store, not in the list. */
  getDailyQuestByIndex(index: number): QuestData | undefined {
    return DATA.UserData.DailyQuests[index]
  }

  getCanRewardDailyQuestArray(): QuestData[] {
    return DATA.UserData.DailyQuests.filter(({ State }) => State === CAN_REWARD)
  }

  checkDailyQuestCanReward(): boolean {
    const boxes = DATA.UserData.dailyQuestBoxStateArray
    return this.getCanRewardDailyQuestArray().length > 0 || boxes.includes(BOX_WAITS)
  }

  // ── requests ──

  /** The reward flies from the node. `done` runs after the views have heard of the change. */
  claimMainQuest(id: number, from: Node, done?: () => void): void {
    if (DATA.UserData.getQuestDataById(id)?.State !== CAN_REWARD) return
    this.ask(RequestId.QUEST_COMPLETE, { id, isShare: 0 }, data => {
      // The flight starts before the event below, whose listeners may redraw the row that holds
      // `from`.
      service('resFly').Bring(from, data.reward)
      DATA.UserData.UpdateMainQuestDatas(data)
      EVENT.emit(EventId.Quest_Update)
      done?.()
    })
  }

  /**
   * Swaps an unfinished quest, or asks first. While free swaps are left the cost is 0, so the gold
   * check passes even for a player with none. A quest with the best multiple opens a confirmation
   * instead, unless a payment is under way.
   */
  requestRefreshDailyQuest(questId: number): void {
    const quest = dailyQuest(questId)
    if (quest?.State !== UN_FINISHED) return
    if (DATA.UserData.Resource.Gold < this.getRefreshCost())
      withService('freeGold', offer => offer.ShowView())
    else if (quest.Data?.reward_multiple !== BEST_MULTIPLE) {
      // After the last free one the question names a price.
      if (this.freeRefreshesLeft === 1) NET.asPayment(() => this.doRefreshDailyQuest(questId))
      else this.doRefreshDailyQuest(questId)
    } else if (!NET.isPaying()) UI.OpenUI('DailyQuestRefreshConfirmComponent', { questId })
  }

  /**
   * Sends without looking at state, gold or multiple; `requestRefreshDailyQuest` checks these
   * before it calls.
   */
  doRefreshDailyQuest(questId: number): void {
    this.ask(RequestId.DAILY_QUEST_REFRESH, { questId }, data => {
      const { UserData } = DATA
      // A count of 0 must get through, so the test is for null. An answer without a count leaves
      // the stored one.
      if (data.dailyQuestFreeRefreshCount != null)
        UserData.setDailyQuestFreeRefreshCount(data.dailyQuestFreeRefreshCount)
      UserData.deleteAndAddDailyQuest(data.dailyQuestDelId, data.newDailyQuest)
    })
  }

  doFastFinishDailyQuest(questId: number): void {
    this.ask(RequestId.FAST_FINISH_DAILY_QUEST, { questId }, data => DATA.UserData.pushUpdateDailyQuest(data))
  }

  requestGetDailyQuestReward(questId: number): void {
    if (dailyQuest(questId)?.State !== CAN_REWARD) return
    this.ask(RequestId.GET_DAILY_QUEST_REWARD, { questId }, data => {
      const { UserData } = DATA
      if (data.dailyQuestFinishCount != null) UserData.setDailyQuestFinishCount(data.dailyQuestFinishCount)
      // The claimed quest goes and its successor comes in one call, so no view is told of a state
      // between the two.
      UserData.deleteAndAddDailyQuest(data.dailyQuestDelId, data.newDailyQuest)
      UserData.updateDailyQuestBoxState(data)
      showDailyReward(data.reward)
    })
  }

  /** Boxes count from 1. */
  requestGetDailyQuestBoxRewawrd(boxId: number): void {
    // Box 1 has its state at index 0. A number outside the array finds undefined, and nothing is
    // sent.
    if (DATA.UserData.dailyQuestBoxStateArray[boxId - 1] !== BOX_WAITS) return
    this.ask(RequestId.GET_DAILY_QUEST_BOX_REWARD, { boxId }, data => {
      if (data.boxId != null && data.status != null)
        DATA.UserData.setDailyQuestBoxState(data.boxId - 1, data.status)
      showDailyReward(data.reward)
    })
  }

  /** Claims a task of the chapter (type 1) or the chapter itself (type 0). */
  claimChapterEntry(
    id: number,
    type: 0 | 1,
    show: (reward: Payload<typeof CHAPTER_CLAIM>['reward']) => void,
  ): void {
    // Shows the reward before the store changes, while the caller's row is still as it was when
    // tapped. An answer without chapters clears the chapter's tasks; otherwise `type` decides
    // whether the list of chapters or the tasks are updated.
    this.ask(CHAPTER_CLAIM, { id, type }, ({ reward, chapters }) => {
      const { UserData } = DATA
      show(reward)
      if (!chapters) UserData.clearChapterTask()
      else if (type === 0) UserData.updateChapterList(chapters)
      else UserData.updataChapterTasks(chapters)
      EVENT.emit(EventId.UpdateChapterTask)
    })
  }

  private ask<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    apply: (data: Payload<Id>) => void,
  ) {
    // Without data `apply` does not run, so a failed request leaves store and views as they were,
    // and the callbacks need no check of their own.
    this.requests.send<Id>(id, params, ({ data }) => data && apply(data))
  }
}

/**
 * May stand below the class because it is read only when a claim is made, after the module has
 * run.
 */
const CHAPTER_CLAIM = RequestId.CHAPTER_TASK_REWAR

function showDailyReward(serverReward?: object) {
  if (serverReward) UI.OpenUI('CommonRewardPanel', { serverReward })
  // Sent even when there is no reward to show, since the claim has changed the store in either
  // case.
  MvcMsgs.send(MvcMsgs.Names.MVC_DAILY_QUEST_MAINUI_UPDATE)
}

provide('quests', () => new QuestController())
