/*
 * Describes the share and video buttons of the main screen as data: where they sit, when they show
 * and what a tap does. Conditions and countdown are functions, so each call reads the player's
 * data and the server time afresh.
 */
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine } from '@/core/const'
import { ADDED_VIDEOS } from '@/core/const/shares'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { service, withService } from '@/framework/service'
import { UI } from '@/ui'
import type { Entry } from '@/ui/slots'

const { FunctionKey, ILumCanUseShareType, ILumShareType, LocalDataKey, LumSharePoint } = GameDefine

/** Videos for gold a day. */
const GOLD_VIDEOS = 10
/** The setting with the levels at which the video button shows: from, and below. */
const VIDEO_LEVELS = 5403

/**
 * The first ten videos count before the added ones: after 7 there are 10 - 7 = 3 left, and from 10
 * on the result is what remains of the added ones.
 */
function goldVideosLeft(): number {
  const { GoldVideoCount, GoldAddVideoCount } = DATA.UserData
  return GoldVideoCount < GOLD_VIDEOS ? GOLD_VIDEOS - GoldVideoCount : ADDED_VIDEOS - GoldAddVideoCount
}

function isInLevelBand(): boolean {
  // The upper level is excluded: the fallback '0|99' lets level 98 pass but not 99. A setting with
  // one part leaves `below` at 0, and then no level passes.
  const [from = 0, below = 0] = (GameTools.getDataConfigData(VIDEO_LEVELS) || '0|99').split('|').map(Number)
  return DATA.UserData.Level >= from && DATA.UserData.Level < below
}

/** The box waits until a time that is stored on the device. */
const boxSecondsLeft = () => DATA.UserData.getLocalData(LocalDataKey.ShareRewardBox, 0) - DATA.ServerTime

function offerBox() {
  if (!DATA.UserData.FunctionOn(FunctionKey.Share)) return
  const { canUse_ShareOrWatchAd } = ILumCanUseShareType
  service('share').LumShareSDKGetShareType(
    LumSharePoint.SP_ShareRewardBox,
    canUse_ShareOrWatchAd,
    shareOpentype => {
      // The answer comes by callback. If the service has neither a share nor a video to offer, the
      // tap opens nothing.
      if (shareOpentype !== ILumShareType.sharetype_None) UI.OpenUI('ShareRewardBox', { shareOpentype })
    },
  )
}

export const buttons: Record<string, Entry> = {
  BtnFreeCoin: {
    slot: 'right',
    order: 70,
    icon: 'icon/gold',
    text: 'main_free_gold',
    scene: SceneName.HOME,
    level: 4,
    switch: FunctionKey.Watch_ad,
    hiddenInTutorial: true,
    when: () => DATA.UserData.GoldAddVideoCount < ADDED_VIDEOS,
    redPoint: goldVideosLeft,
    events: [EventId.UpdateFreeCoin],
    onTap: () => withService('freeGold', offer => offer.ShowView('112192')),
  },
  goldVideo: {
    slot: 'left',
    order: 90,
    prefab: 'hud/GoldVideoButton',
    scene: SceneName.HOME,
    switch: FunctionKey.ad_gold_free,
    when: isInLevelBand,
  },
  ShareRewardBoxBtn: {
    slot: 'right',
    order: 80,
    icon: 'icon/chest2',
    text: () => GameTools.getSimpleTimeShow(boxSecondsLeft()),
    // A time that was never stored counts as 0, which makes the difference negative and hides the
    // button.
    when: () => boxSecondsLeft() > 0,
    everySecond: true,
    onTap: offerBox,
  },
}
