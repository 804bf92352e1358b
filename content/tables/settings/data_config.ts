import { type Column, int } from '../columns'
import { income } from '../curves'
import { ITEM, puzzlePiece } from '../goods/ids'
import { range, table } from '../Table'
import { rewards } from './rewards'

const list = (...values: (number | string)[]) => values.join('|')

/** Single values by number. Times are in seconds, prices in gold, lists joined by "|". */
const VALUES: Record<number, number | string> = {
  // Levels that open a feature
  2007: 3, // chapters, under the second set of area rules
  5058: 8, // the country button's mark for waiting rank fights
  9901: 8, // founding an alliance
  9903: 6, // alliances
  9961: 3, // chapter tasks in the quest bubble
  9962: 5, // the counter of daily quests
  10008: 8, // advanced scouting
  11001: 5, // gathering
  11109: 8, // installing equipment
  11110: 10, // upgrading equipment
  11111: 3, // repairing the broken tank
  13002: 10, // up to here a weak fight asks first
  16008: 6, // the alliance's gift for newcomers
  // Battle: speed button, skip button seen, skip button works. Seen earlier it would only refuse.
  18001: list(3, 8, 8),
  19102: 6, // castle looks
  21006: 5, // daily quests
  23006: 3, // writing in the chat
  23110: 3, // first-recharge button
  23139: 7, // first-recharge popup, at exactly this level: it comes with a chapter's end, and not before a fight
  24001: 4, // heroes
  30007: 7, // limited shop
  30009: 4, // the experience pack
  33004: 5, // grow road
  44001: 8, // hero offers

  // The player
  2004: 5, // coins spent for one point of experience
  2008: 50, // the highest level: the last row of player_level
  10005: 3, // characters a player may have
  10011: 5, // below this level the adviser helps out once with coins …
  10012: list('gift_dialog1', 'gift_dialog2'), // … with this offer and this thanks …
  10013: 500, // … and this amount
  23113: 100, // changing the gender; the first time is free
  50001: 15,
  50002: 5,

  // The home island
  1008: 101, // the hero who lands when heroes open
  1016: 'Trees;809', // locked areas with a picture of their own; never empty, or it is read anew each time
  2005: 5, // units that one building can queue
  2006: list(703, 1107), // sea areas where a player may begin
  6001: 6, // clearing an obstacle …
  6002: 1.5, // … of which each tap skips this much
  7003: 2, // friends who open the share that repairs the tank
  9002: 5, // buildings merge up to this level without research
  9003: 5, // units too
  9004: 30, // only longer orders offer a speed-up
  23131: ITEM.warehouseSlot,

  // Coins
  5016: 5, // free shares a day
  5017: 5, // free videos a day
  5020: 2, // coin packs, in prices of the house of the player's level: from the second day on an hour of income
  5021: 10,
  5043: 900, // paid packs promise this long an income
  12001: list(20, 40, 60, 80, 120, 160, 200, 260, 320, 400), // the collector's next level …
  12002: list(...range(1, 10, level => 500 * level)), // … and its bonus, in hundredths of a per cent
  30008: 3600, // an experience pack costs what a house of the player’s level makes in this time

  // The coin tree
  5072: 3, // free shakes a day
  5073: 10, // paid ones
  5079: list(10, 12, 14, 16, 18, 20), // a shake brings twenty minutes of income, and a gold is worth one
  17006: 50, // shakes until it surely gives tenfold

  // Waiting, healing and energy
  5030: list(1, 0.5, 0.2), // gold a minute: the first hour, the rest of the day, beyond
  5031: list(0.5, 0.25, 0.1), // the same for healing
  5041: list(40, 60, 80, 120, 160), // 50 energy, by the day's purchases
  5049: 4, // hospital queues everyone has …
  5050: [1, 2, 4, 8].map(count => list(ITEM.hospitalQueue, count)).join(','), // … and the price of more
  5301: list(3, 99), // levels that are offered a healing video …
  5302: 5, // … so many a day …
  5303: 600, // … this far apart
  19004: list(50, 100, 200),

  // Videos
  1009: 5,
  4002: 300,
  4003: 2,
  5012: list(...Array(10).fill(5)), // free gold, one entry a video; as many as 5070
  5070: 10, // all kinds together, a day
  5402: 900, // the free-gold button rests
  5403: list(4, 99), // and shows between these levels

  // Fights and marches
  10007: 20, // advanced scouting
  13001: list(0.8, 1.5, 1000), // own against enemy strength: weak below the first, even below the second
  17004: 2, // energy for scouting …
  17005: 5, // … and for an attack
  110015: 2, // scouting the throne, towers and sites
  8005: 5, // members of a rally
  19002: 20, // its units
  19003: list(60, 120, 300, 600), // its gathering times; bosses choose the third first
  9953: 2, // sites an alliance may hold
  9956: 200, // renaming one
  15001: 5, // free attacks on the world boss a day; the client counts to five too
  15002: list(...Array.from({ length: 48 }, (_, i) => i / 2)), // its hours, UTC+8: every half hour
  15010: list(50, 100, 200), // more attacks
  28006: 200, // renaming the throne's city
  28010: 60, // a tower's shot

  // The air drop. The plane's pictures fit only this order of corners: down, left, up, right.
  28201: list('441,384', '441,640', '57,640', '57,384'), // over the centres of all provinces
  28202: list(90, 180, 90, 180),
  28210: '1,2,3',
  28212: 1,

  // Alliances
  9902: 100, // founding one, or changing its data
  9904: 100, // a gift for joining the first time
  9957: ITEM.allianceMove, // accepts an invitation to move …
  9958: ITEM.cityMove, // … or, without it, this
  16001: list(2, 3, 4, 5, 6), // gold donations, for the honour that coins bring
  16005: 400, // honour that they give a day
  16009: rewards.newcomer,
  25001: rewards.allianceBoss,

  // Heroes
  20002: 5, // free recruitments a day
  20004: 0.0005, // army attack for each point of war …
  20005: 0.0005, // … health for each point of defence …
  20006: 0.1, // … and units for each point of command
  20007: list(100, 200, 400, 800), // talent slots
  20009: 1, // free skill-book draws a day
  20011: list(10, 20, 30), // hero levels that open skill slots
  20012: 10, // pages for a skill book
  20017: 50, // talent re-rolls a day
  20020: 10, // advanced recruitments that fill the bonus box

  // Equipment: slots 0 and 1 are upgraded, 2 to 6 take parts
  11101: 3, // parts of a level that make one of the next
  11103: list(10, 12, 8, 9, 11, 13, 15), // player levels of the slots
  11104: list(...[10, 12, 8, 9, 11, 13, 15].map(level => 7 * income(level))), // and their coins
  11105: list(0, 1),
  11106: list(0, 1),
  11107: list(0, 1),

  // Daily quests
  21001: 10, // that count a day
  21002: 3, // free refreshes
  21003: 10, // a further refresh, and finishing one at once
  21004: list(2, 5, 8, 10), // finished quests for each chest
  21005: list(...rewards.dailyChests),
  31105: list(...rewards.refugeeChests), // the chests while refugees are on the road

  // Gifts and shops
  5013: [5, 8, 11, 14, 17, 20, 25, 30, 35, 40]
    .map((level, i) => `${level},${[100, 150, 200, 250, 300, 400, 500, 600, 800, 1000][i]}`)
    .join('|'), // growth fund: gold at each level
  5100: list(28800, ITEM.treasureBox, 1), // the free treasure box
  10001: list(...rewards.signIn),
  30003: 3, // limited shop: free refreshes …
  30004: 10, // … of all
  30005: list(10, 20, 50),

  // The lucky wheel
  23116: 14400, // between free spins
  23117: 2, // free spins a day
  23119: 20, // one spin
  23120: 180, // ten
  23121: rewards.wheel, // exactly ten entries
  23124: 50, // spins a day

  // Activities
  17211: list(0, 50, 100), // share boxes without keys
  17212: 5,
  17213: 2,
  22001: 20,
  23103: 1,
  23104: 50,
  23107: ITEM.treasureBox,
  23204: '0,0,0,1,2', // days after which a page of the king's tasks opens
  31001: range(1, 9, n => list(puzzlePiece(n), 1)).join(','),
  40001: 2, // card flip: free resets, paid ones, and their price
  40002: 5,
  40003: 30,
  40004: 10, // one and ten shots
  40005: 90,
  40006: 20,
  40007: 5,
  46001: 7, // days of the new player's activity

  // Rankings: "first place,last place,reward"
  23126: rewards.roses,
  23127: rewards.roses,
  23135: rewards.roses,
  23136: rewards.roses,
  23137: 50,
  28008: rewards.throne,

  // Mining
  29001: 28800, // a run …
  29006: 1800, // … and each of its finds

  // Servers: the free share, in per cent, from which one is smooth, and from which it is busy
  10004: list(60, 20),
  23001: 3600, // between two reports of a player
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
