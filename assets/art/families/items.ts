// image/item/NAME: what lies in the bag, by the names of the table `item`. Most are icons of the kit; some carry a
// second, smaller one that tells what they are for.
import { disc } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { INK } from '../ui/enamel'
import { centred, type Family, type Recipe } from './family'

/**
 * Builds the recipes for items in the bag out of icons, with changed colours or a small round tag
 * where one icon must serve for several things. The tables give names and signs, iconRecipe and
 * tagged turn them into recipes, and pictures collects these under short names before it adds the
 * folder. Other families borrow from here: looks takes the size and scale, so that its items match
 * these, and heroes takes the table of subjects.
 */
export const SIZE = 96
type Paints = Record<string, string>

/**
 * The icon gets 90 of the 96 units, which leaves 3 free on each side. The keys of paints are
 * colours of the icon, the values what replaces them.
 */
export const iconRecipe = (name: IconName, paints?: Paints): Recipe =>
  centred(SIZE, SIZE, () => icon(name, 0, 0, SIZE - 6, { paints }))
/** A thing with its purpose on a round tag at its lower right. */
export const tagged = (name: IconName, tag: () => string, paints?: Paints): Recipe =>
  centred(SIZE, SIZE, () => icon(name, -7, -7, SIZE - 20, { paints }) + tag())
/**
 * Returns a function, so the tag is drawn only together with its item. The disc reaches 26 + 21 =
 * 47, just inside the half width of 48; a larger one would be cut.
 */
export const tag = (name: IconName) => () =>
  disc(26, 26, 21, INK) + disc(26, 26, 18.5, '#fff6e0') + icon(name, 26, 26, 27)

/** Shards and tickets by quality, 1 to 5. */
const SHADES = [
  ['#b3c0d6', '#66769c'],
  ['#6fd84a', '#2f8f35'],
  ['#4fa0f4', '#1d55b5'],
  ['#a974ff', '#5a2fb0'],
  ['#ffb82e', '#c45a12'],
]
/**
 * The keys must match the icon's own colours letter for letter. The third shade equals them, so
 * shard_3 keeps the colours of the icon.
 */
const shard = ([colour, dark]: string[]) => iconRecipe('shard', { '#4fa0f4': colour, '#1d55b5': dark })
const ticket = ([colour, dark]: string[]) => iconRecipe('ticket', { '#ffa63f': colour, '#c9611a': dark })

/** Items that show an icon as it is. */
const PLAIN: Record<string, IconName> = {
  barrel: 'barrel',
  bell: 'bell',
  blueprint: 'scroll',
  bolt: 'bolt',
  capsule: 'capsule',
  chest_blue: 'chest2',
  chest_science: 'chest3',
  chip: 'chip',
  coal: 'coal',
  coins: 'coins',
  compass: 'compass',
  crate: 'crate',
  crystal: 'crystal',
  darts: 'darts',
  dice: 'dice',
  equipment_armour: 'armour',
  equipment_binoculars: 'binoculars',
  equipment_cannon: 'cannon',
  equipment_cogs: 'cogs',
  equipment_engine: 'engine',
  equipment_spring: 'spring',
  equipment_wheel: 'wheel',
  flag: 'flag',
  flask: 'flask',
  gold: 'gold',
  horn: 'horn',
  letter: 'mail',
  lucky_coin: 'luckyCoin',
  medal: 'medal',
  order: 'order',
  ore: 'ore',
  plaster: 'plaster',
  rose: 'rose',
  speedup_heal: 'clockHeal',
  speedup_train: 'clockTrain',
  steel: 'steel',
  ticket_hero: 'ticketHero',
  token: 'token',
  umbrella: 'umbrella',
}
/** What skills, researches and effects are about. */
export const SUBJECTS: Record<string, IconName> = {
  march: 'horn',
  broadside: 'cannon',
  reserves: 'squad',
  pockets: 'bag',
  coins: 'coins',
  digging: 'pickaxe',
}
/** Research groups: 30…, 31… houses and barracks, 32… units and marches. */
export const RESEARCH: Record<number, IconName> = {
  300000: 'home',
  301000: 'tank',
  302000: 'ship',
  303000: 'plane',
  304000: 'cannon',
  305000: 'crate',
  306000: 'airdrop',
  310000: 'home',
  311000: 'tank',
  312000: 'ship',
  313000: 'plane',
  314000: 'cannon',
  315000: 'crate',
  316000: 'airdrop',
  320000: 'squad',
  321000: 'ship',
  322000: 'plane',
  324000: 'flag',
  329000: 'plaster',
}
/**
 * The order gives the number in the name: the first colour is ore_1. Inserting one in front would
 * repaint the later ones.
 */
const ORES = ['#e8925a', '#c3d2e8', '#ffcb3d', '#a974ff']
const GIFTS = ['#4fa0f4', '#a974ff', '#f4573d']

function pictures(): Record<string, Recipe> {
  const items: Record<string, Recipe> = {
    energy: tagged('barrel', tag('bolt'), { '#2fb0a0': '#ffb71f' }),
    book_hero: tagged('book', tag('cap')),
    crate_parts: tagged('crate', tag('cogs')),
    crystal_gift: tagged('crystal', tag('gift')),
    ticket: ticket(['#ffa63f', '#c9611a']),
    ticket_green: ticket(SHADES[1]),
    ticket_blue: ticket(SHADES[2]),
    ticket_gold: ticket(SHADES[4]),
    ticket_skill: tagged('ticket', tag('book'), { '#ffa63f': '#2fc0a0', '#c9611a': '#178a86' }),
    chest_royal: iconRecipe('chest', { '#b9673a': '#d83a4a' }),
    chest_skill_1: tagged('chest', tag('book')),
    chest_skill_2: tagged('chest3', tag('book')),
    march_parade: tagged('tank', tag('horn')),
    march_kites: tagged('plane', tag('flag')),
  }
  // All loops write into the same object, so a name used twice would silently keep the later
  // recipe.
  for (const [name, sign] of Object.entries(PLAIN)) items[name] = iconRecipe(sign)
  for (const [name, subject] of Object.entries(SUBJECTS)) {
    items[`book_${name}`] = tagged('bookWar', tag(subject))
    items[`page_${name}`] = tagged('page', tag(subject))
  }
  // The keys arrive as text, which is why startsWith works: 311000 gets a hammer, 301000 and
  // 321000 a scroll.
  for (const [group, subject] of Object.entries(RESEARCH))
    items[`research_${group}`] = tagged(group.startsWith('31') ? 'hammer' : 'scroll', tag(subject))
  for (const [i, shade] of SHADES.entries()) items[`shard_${i + 1}`] = shard(shade)
  // Four colours of the icon become the one colour of the ore. The other three turn into fixed
  // tones, the same for each ore.
  for (const [i, colour] of ORES.entries())
    items[`ore_${i + 1}`] = iconRecipe('ore', {
      '#9d92c8': colour,
      '#ffe27a': colour,
      '#ffb82e': colour,
      '#ff9f2a': colour,
      '#fff3b8': '#ffffff',
      '#e07a1a': '#7a5a8a',
      '#c9611a': '#5a3f72',
    })
  // Each colour gives three items: a plain gift, one with a shield and one with a crown. The third
  // colour is the icon's own red, so there only the lighter red changes.
  for (const [i, colour] of GIFTS.entries()) {
    items[`gift_${i + 1}`] = iconRecipe('gift', { '#f4573d': colour, '#ff6a4a': colour })
    items[`gift_alliance_${i + 1}`] = tagged('gift', tag('shield'), { '#f4573d': colour, '#ff6a4a': colour })
    items[`throne_gift_${i + 1}`] = tagged('gift', tag('crown'), { '#f4573d': colour, '#ff6a4a': colour })
  }
  // The folder is added once, here, so the names above stay as short as in the tables.
  const all: Record<string, Recipe> = {}
  for (const [name, recipe] of Object.entries(items)) all[`image/item/${name}`] = recipe
  return all
}

/** A cell shows an item at two thirds of its size: 1.9 dots a design pixel, as many as a phone of triple density has. */
export const SCALE = 1.25
export const items: Family = { name: 'items', scale: SCALE, ground: '#ffefcf', pictures }
