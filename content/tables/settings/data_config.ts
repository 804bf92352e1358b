import { SETTING } from '@/core/const/settings'
import { type Column, int } from '../columns'
import { income } from '../curves'
import { ITEM, puzzlePiece } from '../goods/ids'
import { range, table } from '../Table'
import { rewards } from './rewards'

const list = (...values: (number | string)[]) => values.join('|')

/**
 * Single values by number, or by the name that several files share. Times are in seconds, prices in gold, lists joined
 * by "|".
 */
const VALUES: Record<number, number | string> = {
  // Levels that open a feature
  2007: 3, // chapters, under the second set of area rules
  5058: 8, // the country button's mark for waiting rank fights
  [SETTING.allianceFoundingLevel]: 8,
  [SETTING.alliancesLevel]: 6,
  9961: 3, // chapter tasks in the quest bubble
  [SETTING.dailyQuestsButtonLevel]: 5,
  [SETTING.advancedScoutingLevel]: 8,
  [SETTING.gatheringLevel]: 5,
  11109: 8, // installing equipment
  11110: 10, // upgrading equipment
  11111: 3, // repairing the broken tank
  13002: 10, // up to here a weak fight asks first
  [SETTING.allianceWelcomeGiftLevel]: 6,
  // Battle: speed button, skip button seen, skip button works. Seen earlier it would only refuse.
  18001: list(3, 8, 8),
  [SETTING.castleLooksLevel]: 6,
  [SETTING.dailyQuestsLevel]: 5,
  [SETTING.chatWritingLevel]: 3,
  23110: 3, // first-recharge button
  23139: 7, // first-recharge popup, at exactly this level: it comes with a chapter's end, and not before a fight
  [SETTING.heroesLevel]: 4,
  [SETTING.limitedShopLevel]: 7,
  [SETTING.experiencePackLevel]: 4,
  [SETTING.growRoadLevel]: 5,
  [SETTING.heroOfferLevel]: 8,

  // The player
  [SETTING.coinsPerExperience]: 5,
  [SETTING.topLevel]: 50, // the last row of player_level
  [SETTING.mostCharacters]: 3,
  [SETTING.adviserCoinsBelowLevel]: 5, // the adviser helps out once …
  [SETTING.adviserWords]: list('gift_dialog1', 'gift_dialog2'), // … with this offer and this thanks
  [SETTING.adviserCoins]: 500,
  [SETTING.genderPrice]: 100, // the first change is free
  50001: 15,
  50002: 5,

  // The home island
  [SETTING.firstHero]: 101, // he lands when heroes open
  1016: 'Trees;809', // locked areas with a picture of their own; never empty, or it is read anew each time
  [SETTING.trainingQueueLength]: 5, // units, in each building
  2006: list(703, 1107), // sea areas where a player may begin
  6001: 6, // clearing an obstacle …
  6002: 1.5, // … of which each tap skips this much
  7003: 2, // friends who open the share that repairs the tank
  [SETTING.buildingsMergeUpTo]: 5, // the level without research
  [SETTING.unitsMergeUpTo]: 5, // the same
  9004: 30, // only longer orders offer a speed-up
  [SETTING.warehouseSlotItem]: ITEM.warehouseSlot,

  // Coins
  5016: 5, // free shares a day
  5017: 5, // free videos a day
  5020: 2, // coin packs, in prices of the house of the player's level: from the second day on an hour of income
  5021: 10,
  [SETTING.promisedIncomeSeconds]: 900, // of paid packs
  [SETTING.collectorPrices]: list(20, 40, 60, 80, 120, 160, 200, 260, 320, 400), // for the next level
  [SETTING.collectorBonuses]: list(...range(1, 10, level => 500 * level)), // hundredths of a per cent
  30008: 3600, // an experience pack costs what a house of the player’s level makes in this time

  // The coin tree
  [SETTING.freeShakesADay]: 3,
  [SETTING.paidShakesADay]: 10,
  [SETTING.shakePrices]: list(10, 12, 14, 16, 18, 20), // for twenty minutes of income: a gold is worth one
  [SETTING.shakesToTenfold]: 50,

  // Waiting, healing and energy
  [SETTING.speedUpRates]: list(1, 0.5, 0.2), // gold a minute: the first hour, the rest of the day, beyond
  [SETTING.healingRates]: list(0.5, 0.25, 0.1), // the same
  [SETTING.energyPrices]: list(40, 60, 80, 120, 160), // 50 energy, by the day's purchases
  [SETTING.freeHospitalQueues]: 4,
  [SETTING.hospitalQueuePrices]: [1, 2, 4, 8].map(count => list(ITEM.hospitalQueue, count)).join(','),
  5301: list(3, 99), // levels that are offered a healing video
  [SETTING.healingVideosADay]: 5,
  5303: 600, // between two of them
  19004: list(50, 100, 200),

  // Videos
  1009: 5,
  4002: 300,
  4003: 2,
  [SETTING.videoGold]: list(...Array(10).fill(5)), // one entry a video; as many as `videosADay`
  [SETTING.videosADay]: 10, // all kinds together
  5402: 900, // the free-gold button rests
  5403: list(4, 99), // and shows between these levels

  // Fights and marches
  [SETTING.advancedScoutingPrice]: 20,
  13001: list(0.8, 1.5, 1000), // own against enemy strength: weak below the first, even below the second
  [SETTING.scoutingEnergy]: 2,
  [SETTING.attackEnergy]: 5,
  [SETTING.siteScoutingEnergy]: 2, // the throne and towers too
  [SETTING.mostRallyMembers]: 5,
  [SETTING.mostRallyUnits]: 20,
  [SETTING.rallyWaitSeconds]: list(60, 120, 300, 600), // bosses choose the third first
  [SETTING.mostAllianceSites]: 2,
  9956: 200, // renaming one of them
  [SETTING.worldBossFreeAttacks]: 5, // a day; the client counts to five too
  [SETTING.worldBossHours]: list(...Array.from({ length: 48 }, (_, i) => i / 2)), // UTC+8: every half hour
  [SETTING.worldBossAttackPrices]: list(50, 100, 200),
  [SETTING.throneRenamingPrice]: 200, // its city
  [SETTING.towerShotSeconds]: 60,

  // The air drop. The plane's pictures fit only this order of corners: down, left, up, right.
  28201: list('441,384', '441,640', '57,640', '57,384'), // over the centres of all provinces
  28202: list(90, 180, 90, 180),
  28210: '1,2,3',
  28212: 1,

  // Alliances
  [SETTING.allianceFormPrice]: 100, // founding one, or changing its data
  [SETTING.firstAllianceGold]: 100,
  [SETTING.allianceMoveItem]: ITEM.allianceMove, // accepts an invitation to move …
  [SETTING.cityMoveItem]: ITEM.cityMove, // … or, without it, this
  [SETTING.donationGoldPrices]: list(2, 3, 4, 5, 6), // for the honour that coins bring
  [SETTING.donationHonourADay]: 400,
  [SETTING.allianceWelcomeGift]: rewards.newcomer,
  [SETTING.allianceBossLastBlowReward]: rewards.allianceBoss,

  // Heroes
  [SETTING.freeRecruitmentsADay]: 5,
  [SETTING.attackPerWar]: 0.0005,
  [SETTING.healthPerDefence]: 0.0005,
  [SETTING.unitsPerCommand]: 0.1,
  [SETTING.talentSlotPrices]: list(100, 200, 400, 800),
  [SETTING.freeSkillBookDrawsADay]: 1,
  [SETTING.skillSlotHeroLevels]: list(10, 20, 30),
  20012: 10, // pages for a skill book
  20017: 50, // talent re-rolls a day
  [SETTING.recruitmentsForBonusBox]: 10, // advanced ones

  // Equipment: slots 0 and 1 are upgraded, 2 to 6 take parts
  [SETTING.partsForNextLevel]: 3,
  [SETTING.equipmentSlotLevels]: list(10, 12, 8, 9, 11, 13, 15),
  [SETTING.equipmentSlotCoins]: list(...[10, 12, 8, 9, 11, 13, 15].map(level => 7 * income(level))),
  [SETTING.upgradedLandSlots]: list(0, 1),
  [SETTING.upgradedSeaSlots]: list(0, 1),
  [SETTING.upgradedAirSlots]: list(0, 1),

  // Daily quests
  [SETTING.dailyQuestsADay]: 10,
  [SETTING.freeQuestRefreshesADay]: 3,
  [SETTING.dailyQuestPrice]: 10, // a further refresh, and finishing one at once
  [SETTING.dailyChestQuests]: list(2, 5, 8, 10),
  [SETTING.dailyChestRewards]: list(...rewards.dailyChests),
  [SETTING.refugeeChestRewards]: list(...rewards.refugeeChests), // the chests while refugees are on the road

  // Gifts and shops
  [SETTING.growthFundRules]: [5, 8, 11, 14, 17, 20, 25, 30, 35, 40]
    .map((level, i) => `${level},${[100, 150, 200, 250, 300, 400, 500, 600, 800, 1000][i]}`)
    .join('|'), // gold at each level
  [SETTING.freeTreasureBox]: list(28800, ITEM.treasureBox, 1), // seconds, item, count
  10001: list(...rewards.signIn),
  [SETTING.limitedShopFreeRefreshes]: 3,
  [SETTING.limitedShopRefreshes]: 10, // with the free ones
  [SETTING.limitedShopRefreshPrices]: list(10, 20, 50),

  // The lucky wheel
  [SETTING.wheelFreeSpinSeconds]: 14400, // from one to the next
  [SETTING.wheelFreeSpinsADay]: 2,
  [SETTING.wheelSpinPrice]: 20,
  [SETTING.wheelTenSpinsPrice]: 180,
  [SETTING.wheelReward]: rewards.wheel, // exactly ten entries
  [SETTING.wheelSpinsADay]: 50,

  // Activities
  [SETTING.keyBoxPrices]: list(0, 50, 100), // without keys
  [SETTING.keysADay]: 5,
  [SETTING.invitationKeys]: 2,
  [SETTING.invitationGold]: 20,
  [SETTING.invitationBoxes]: 1,
  [SETTING.dailyShareTopGold]: 50,
  [SETTING.dailyShareBoxItem]: ITEM.treasureBox,
  [SETTING.kingPageDays]: '0,0,0,1,2', // after which each page opens
  [SETTING.puzzlePieces]: range(1, 9, n => list(puzzlePiece(n), 1)).join(','), // in picture order
  [SETTING.cardFreeResets]: 2,
  [SETTING.cardPaidResets]: 5,
  [SETTING.cardResetPrice]: 30,
  [SETTING.cardShotPrice]: 10,
  [SETTING.cardTenShotsPrice]: 90,
  [SETTING.cardShotPurchases]: 20,
  40007: 5,
  46001: 7, // days of the new player's activity

  // Rankings: "first place,last place,reward"
  [SETTING.rosesReceivedRewards]: rewards.roses,
  [SETTING.rosesGivenRewards]: rewards.roses,
  [SETTING.rosesReceivedRewardsOfAllServers]: rewards.roses,
  [SETTING.rosesGivenRewardsOfAllServers]: rewards.roses,
  23137: 50,
  [SETTING.throneRankingRewards]: rewards.throne,

  // Mining
  [SETTING.miningRunSeconds]: 28800,
  [SETTING.miningFindSeconds]: 1800,

  // Servers: the free share, in per cent, from which one is smooth, and from which it is busy
  10004: list(60, 20),
  [SETTING.reportPauseSeconds]: 3600, // for the same player
}

const value: Column<string> = {
  wire: 'string',
  words: true,
  // Among lists of numbers, names and places only the adviser's lines are texts.
  ids: cell => cell.split('|').filter(part => part.startsWith('gift_dialog')),
}

export default table(
  'data_config',
  { id: int, value },
  Object.entries(VALUES).map(([id, value]) => ({ id: Number(id), value: String(value) })),
)
