import type { ValueOf } from './ValueOf'

/**
 * The features that the server switches on at login, by the key it sends. Ask the player's data store whether
 * one is on; a key the server left out is off.
 */
export const FunctionKey = {
  // New players
  Guide: 'guide',
  NpcTip: 'npc_tip',
  /** A hero waits on the home map one level before heroes open. */
  Hero_Guide: 'hero_guide',
  /** Hides the warning mark that area 705 shows from level 2. */
  ban_guide_level2: 'ban_guide_level2',
  /** The finger may lead to a monster on the world map. */
  jumpToMonster: 'jumpToMonster',
  /** The welcome reward. */
  newbie_reward: 'newbie_reward',

  // Home map
  /** The camera stays within the areas the player can reach. */
  AreaRound: 'area_round',
  /** The second set of rules for unlocking areas. */
  Second_area_unlock: '2nd_area_unlock',
  /** The speed-up buttons of army production, in their old and their new form. */
  Speed_army: 'speed_army',
  Army_Speed_New: 'army_speed_new',
  /** Needs the test switch "BatchMerge" as well. */
  BatchMerge: 'batch_merge',
  Hospital: 'hospital',
  ad_cure_free: 'ad_cure_free',
  /** The money tree. */
  lucky_tree: 'lucky_tree',
  /** The coin tree opens only for players whose houses and research keep up with their level. */
  cointree_shutdown: 'cointree_shutdown',
  /** An obstacle is cleared by sharing, not by watching a video. */
  share_box: 'share_box',
  /** One request helps all injured armies. */
  InjuredSoldiers: 'injured_soldiers',

  // Main screen and panels
  Bag: 'bag',
  Mail: 'mail',
  Chat: 'chat',
  /** The country button. */
  battle_rank: 'battle_rank',
  Share: 'share',
  Buy_Energy: 'buy_energy',
  /** Videos for free coins, and for free diamonds. */
  Watch_ad: 'watch_ad',
  ad_gold_free: 'ad_gold_free',
  grow_road: 'grow_road',
  first_purchase_level_pop: 'first_purchase_level_pop',
  new_player_icon_show: 'new_player_icon_show',
  /** Closed panels whose entry allows it stay ready for their next opening. */
  ui_optimize: 'ui_optimize',

  // Shop
  /** Paying with real money. */
  Pay: 'pay',
  AdvanceGift: 'advance_gift',
  LuxuryGift: 'luxury_gift',
  weekly_card: 'weekly_card',
  monthly_card: 'monthly_card',
  growth_fund: 'growth_fund',
  daily_gift: 'daily_gift',
  Limited_Shop: 'shop_limit',
  /** The item shop. */
  buy_prop: 'buy_prop',
  crystal: 'crystal',
  hero_gift_pop: 'hero_gift_pop',
  hero_gift_icon_show: 'hero_gift_icon_show',

  // Bag and science
  crystal_use: 'crystal_use',
  delete_item: 'delete_item',
  /** Using help letters. */
  refugee: 'refugee',
  Science: 'science',
  /** Pages 2 and 3 of the research panel. */
  Enhance_Basic: 'enhance_basic',

  // Battle and heroes
  /** These battles apply the player's buffs. */
  chapter_battle_replace: 'chapter_battle_replace',
  monster_battle_replace: 'monster_battle_replace',
  rank_battle_replace: 'rank_battle_replace',
  /** Passing a lost chapter battle by video. */
  ad_pve_win: 'ad_pve_win',
  /** Elite recruiting. */
  extract: 'extract',
  hero_skill: 'hero_skill',
  hero_talent: 'hero_talent',
  hero_skin: 'hero_skin',

  // World
  /** Attacking players. */
  PVP: 'pvp',
  move_city: 'move_city',
  /** Castle skins. */
  CastleFace: 'skin',
  Favorite: 'favorite',
  Gather: 'gather',
  scout: 'scout',
  march_speedup: 'march_speedup',
  rally_march_avatar: 'rally_march_avatar',
  /** Applying for a move to the alliance's land. */
  LeagueMove: 'league_move',
  WorldSite: 'domain',
  AirDrop: 'deploy',
  world_boss: 'world_boss',
  world_throne: 'world_throne',

  // Alliance
  Alliance: 'league',
  AllianceScience: 'alliance_science_donation',
  /** Donating gold to alliance science. */
  unlimited_league_donate: 'unlimited_league_donate',
  AllianceShop: 'alliance_shop',
  AllianceHelp: 'league_help',
  /** The gift for new members. */
  AllianceFakeGift: 'alliance_new_player',
  Alliance_Star_Task: 'alliance_star_task_show',
  /** Rallies, and rallies against monsters and bosses. */
  AlliacneAssemlby: 'reinforcement',
  AlliacneAssemblyBoss: 'reinforcement_monster',

  // Chat, profile and activities
  ChatNewSocket: 'chatnewsocket',
  /** The newer layout of the chat panel. */
  ChatUpdate: 'chat_update',
  chat_tran: 'chat_tran',
  /** Reporting a player. */
  ChatReport: 'banned_report',
  Change_Server: 'change_server',
  /** Deleting a character on another server. */
  DeleteServer: 'delete_server',
  show_foreign_server: 'show_foreign_server',
  Migrate_Account: 'migrate_account',
  /** The promotion list. */
  promotion: 'promotion',
  march_skin_change: 'march_skin_change',
  headframe_change: 'headframe_change',
  /** The activity hub. */
  activity: 'activity',
  Seven_Day: 'seven_day',
  share_newreward: 'share_newreward',

  // Sent by the server; the client has no use for them
  ShareReward: 'share_reward',
  Treasure: 'treasure',
  Task: 'task',
  Rank: 'rank',
  new_pay_gift: 'new_pay_gift',
  TileLine: 'tile_line',
  InviteFriend: 'invite_friend',
  FreeCoin: 'share_gold',
  pvp_in_nation: 'pvp_in_nation',
  Job: 'job',
  shield: 'shield',
  ShareScience: 'share_science',
  share_moneytree_level: 'share_moneytree_level',
  share_science_level: 'share_science_level',
  share_new_level: 'share_new_level',
  rank_shop: 'rank_shop',
  share_SDK: 'share_on_off',
  cumulative_invite: 'cumulative_invite',
  boss_battle_replace: 'boss_battle_replace',
  AllianceTerritory: 'alliance_ligeance',
  Download_Appios: 'download_appios',
} as const
export type FunctionKey = ValueOf<typeof FunctionKey>
