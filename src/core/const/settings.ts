/**
 * The rows of the table "data_config" that more than one file reads, as in `setting(SETTING.topLevel)`. A row that only
 * one file reads has its number there.
 */
export const SETTING = {
  // The player's level from which a feature is open
  allianceFoundingLevel: 9901,
  alliancesLevel: 9903,
  dailyQuestsButtonLevel: 9962,
  advancedScoutingLevel: 10008,
  gatheringLevel: 11001,
  allianceWelcomeGiftLevel: 16008,
  castleLooksLevel: 19102,
  dailyQuestsLevel: 21006,
  chatWritingLevel: 23006,
  heroesLevel: 24001,
  limitedShopLevel: 30007,
  experiencePackLevel: 30009,
  growRoadLevel: 33004,
  heroOfferLevel: 44001,

  // The player
  coinsPerExperience: 2004,
  topLevel: 2008,
  mostCharacters: 10005,
  adviserCoinsBelowLevel: 10011,
  adviserWords: 10012,
  adviserCoins: 10013,
  genderPrice: 23113,
  reportPauseSeconds: 23001,

  // The home island
  firstHero: 1008,
  trainingQueueLength: 2005,
  buildingsMergeUpTo: 9002,
  unitsMergeUpTo: 9003,
  warehouseSlotItem: 23131,

  // Coins
  promisedIncomeSeconds: 5043,
  collectorPrices: 12001,
  collectorBonuses: 12002,
  freeShakesADay: 5072,
  paidShakesADay: 5073,
  shakePrices: 5079,
  shakesToTenfold: 17006,

  // Waiting, healing, energy and videos
  speedUpRates: 5030,
  healingRates: 5031,
  energyPrices: 5041,
  freeHospitalQueues: 5049,
  hospitalQueuePrices: 5050,
  healingVideosADay: 5302,
  videoGold: 5012,
  videosADay: 5070,

  // Fights and marches
  advancedScoutingPrice: 10007,
  scoutingEnergy: 17004,
  siteScoutingEnergy: 110015,
  attackEnergy: 17005,
  mostRallyMembers: 8005,
  mostRallyUnits: 19002,
  rallyWaitSeconds: 19003,
  worldBossFreeAttacks: 15001,
  worldBossHours: 15002,
  worldBossAttackPrices: 15010,
  throneRenamingPrice: 28006,
  throneRankingRewards: 28008,
  towerShotSeconds: 28010,

  // Alliances
  allianceFormPrice: 9902,
  firstAllianceGold: 9904,
  mostAllianceSites: 9953,
  allianceMoveItem: 9957,
  cityMoveItem: 9958,
  donationGoldPrices: 16001,
  donationHonourADay: 16005,
  allianceWelcomeGift: 16009,
  allianceBossLastBlowReward: 25001,

  // Heroes
  freeRecruitmentsADay: 20002,
  attackPerWar: 20004,
  healthPerDefence: 20005,
  unitsPerCommand: 20006,
  talentSlotPrices: 20007,
  freeSkillBookDrawsADay: 20009,
  skillSlotHeroLevels: 20011,
  recruitmentsForBonusBox: 20020,

  // Equipment
  partsForNextLevel: 11101,
  equipmentSlotLevels: 11103,
  equipmentSlotCoins: 11104,
  upgradedLandSlots: 11105,
  upgradedSeaSlots: 11106,
  upgradedAirSlots: 11107,

  // Daily quests
  dailyQuestsADay: 21001,
  freeQuestRefreshesADay: 21002,
  dailyQuestPrice: 21003,
  dailyChestQuests: 21004,
  dailyChestRewards: 21005,
  refugeeChestRewards: 31105,

  // Gifts and shops
  growthFundRules: 5013,
  freeTreasureBox: 5100,
  limitedShopFreeRefreshes: 30003,
  limitedShopRefreshes: 30004,
  limitedShopRefreshPrices: 30005,

  // The lucky wheel
  wheelFreeSpinSeconds: 23116,
  wheelFreeSpinsADay: 23117,
  wheelSpinPrice: 23119,
  wheelTenSpinsPrice: 23120,
  wheelReward: 23121,
  wheelSpinsADay: 23124,

  // Sharing
  keyBoxPrices: 17211,
  keysADay: 17212,
  invitationKeys: 17213,
  invitationGold: 22001,
  invitationBoxes: 23103,
  dailyShareTopGold: 23104,
  dailyShareBoxItem: 23107,

  // Other activities
  kingPageDays: 23204,
  puzzlePieces: 31001,
  cardFreeResets: 40001,
  cardPaidResets: 40002,
  cardResetPrice: 40003,
  cardShotPrice: 40004,
  cardTenShotsPrice: 40005,
  cardShotPurchases: 40006,
  rosesReceivedRewards: 23126,
  rosesGivenRewards: 23127,
  rosesReceivedRewardsOfAllServers: 23135,
  rosesGivenRewardsOfAllServers: 23136,
  miningRunSeconds: 29001,
  miningFindSeconds: 29006,
} as const
