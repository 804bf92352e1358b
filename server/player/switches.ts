import { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import { showsHero } from '../offers/giftFirst'

const { FunctionKey } = GameDefine

/** Switches that stay off: they need unreachable third parties, or select the older of two variants. */
const OFF: readonly GameDefine.FunctionKey[] = [
  FunctionKey.ShareReward,
  FunctionKey.FreeCoin,
  FunctionKey.ShareScience,
  FunctionKey.share_SDK,
  FunctionKey.share_box,
  FunctionKey.InviteFriend,
  FunctionKey.cumulative_invite,
  FunctionKey.ChatNewSocket,
  FunctionKey.chat_tran,
  FunctionKey.Migrate_Account,
  FunctionKey.Download_Appios,
  FunctionKey.cointree_shutdown,
  FunctionKey.ban_guide_level2,
  FunctionKey.Second_area_unlock,
  // Its only use is the world map's country button, which leads nowhere.
  FunctionKey.battle_rank,
  // The camera would stop at the land that is open: zoomed out, its upper end lay under the main screen.
  FunctionKey.AreaRound,
]

/** Only the mini-game edition offers videos. */
const VIDEOS: readonly GameDefine.FunctionKey[] = [
  FunctionKey.Watch_ad,
  FunctionKey.ad_gold_free,
  FunctionKey.ad_cure_free,
  FunctionKey.ad_pve_win,
]

export function switchesFor(player: Player) {
  const isOpen = (key: GameDefine.FunctionKey) => {
    if (VIDEOS.includes(key)) return player.platform === 'wx'
    if (key === FunctionKey.hero_gift_pop) return showsHero(player)
    return !OFF.includes(key)
  }
  return Object.values(FunctionKey).map(key => ({ key, open: isOpen(key) }))
}
