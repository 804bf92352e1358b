/*
 * Turns a reward record into cells inside a container. Three exported functions share the readers
 * that turn the differing notations of a reward into pairs of id or kind and number. Two of them
 * draw small cells, one loading its prefab itself and the other taking prefabs from its caller;
 * the third fills `PropItem` cells. Each empties the container first, so a call replaces what was
 * there, and a missing reward leaves it empty.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { instantiate, Label, type Node, type Prefab, Sprite } from '@/engine'
import { PropItem } from '../items'
import { LoadManager } from '../loading'

type Maybe<T> = T | null | undefined
/** A reward as mails, battles and tables write it; most of its parts are missing. */
type Reward = Record<string, any>
type Listed = [id: string, count?: string]

const { ResourceType } = GameDefine

const SMALL_CELL = 'ko_prefab/item/resitem'
const RESOURCES = { coin: ResourceType.Coin, wood: ResourceType.Wood, oil: ResourceType.Oil }
/**
 * Apart from the other resources because its place differs: `GetRewardToPanel` puts gold after
 * energy and experience, `resourcesOf` right after oil.
 */
const GOLD = { gold: ResourceType.Gold }
const GROWTH = { energy: ResourceType.Energy, exp: ResourceType.Exp }
const MERIT = { jungong: ResourceType.Military }

/** The parts that are there, in this order. */
const amounts = (reward: Reward, kinds: Record<string, number>): [kind: number, amount: number][] =>
  Object.entries(kinds)
    .map(([name, kind]): [number, number] => [kind, reward[name]])
    .filter(([, amount]) => amount)

/** Resources may stand in a record of their own, which counts where it has any. */
const resourcesOf = (reward: Reward) =>
  amounts(
    Object.fromEntries(
      ['coin', 'wood', 'oil', 'gold'].map(name => [name, reward.resource?.[name] || reward[name]]),
    ),
    { ...RESOURCES, ...GOLD },
  )

/**
 * Only a missing id or count drops an entry; a count of 0 stays, whereas `amounts` drops zeros.
 */
const entries = (list: Maybe<Reward[]>, count = 'itemCount'): [id: number, count: number][] =>
  (list ?? [])
    .filter(entry => entry.itemId != null && entry[count] != null)
    .map(entry => [entry.itemId, entry[count]])

/** "1001|1002" and "3|4"; some ids may lack their count. */
function listed(ids: unknown, counts: unknown): Listed[] {
  if (!ids) return []
  // Ids and counts are paired by position: ids "1001|1002" with counts "3" give ["1001", "3"] and
  // ["1002", undefined]. Each caller chooses its own default for the missing count.
  const numbers = String(counts ?? '').split('|')
  return String(ids)
    .split('|')
    .map((id, i): Listed => [id, numbers[i]])
}

// ── small cells: a picture over a number ──

function addSmall(container: Node, prefab: Maybe<Prefab>, text: string): Maybe<Sprite> {
  // Gives back the cell's icon sprite for the caller to fill, or nothing if there is no prefab or
  // no icon.
  if (!prefab) return null
  const cell = instantiate(prefab)
  container.addChild(cell)
  const label = cell.getComponentInChildren(Label)
  if (label) label.text = text
  return cell.find('icon')?.getComponent(Sprite)
}

const addResource = (container: Node, prefab: Prefab, kind: number, amount: number) =>
  GameTools.setSpriteFrame(GameTools.getResourceIcon(kind), addSmall(container, prefab, String(amount)))

function addArmy(container: Node, prefab: Maybe<Prefab>, { army_id, army_num }: Reward) {
  const army = army_id && TABLE.getTableDataById('army', army_id)
  const model = army && TABLE.getTableDataById('model', army.model_id)
  // Checked before `addSmall` adds a cell, so a unit that lacks its row in either table leaves no
  // blank cell behind.
  if (!model || !prefab) return
  const sprite = addSmall(container, prefab, `${LOCAL.getText(army.name)}x${army_num ?? ''}`)
  GameTools.setSpriteFrame(`UI/ko_icon_army/${model.icon}`, sprite)
}

function addItem(container: Node, prefab: Maybe<Prefab>, id: number | string, count: string) {
  // An id without a row in the item table gets no cell.
  if (!prefab || !TABLE.getTableDataById('item', id)) return
  GameTools.UpdateItemIcon(id, addSmall(container, prefab, count))
}

/** Fills the container once the cell's prefab is there. */
export function GetRewardToPanel(container: Node, reward: Maybe<Reward>, path = ''): void {
  container.destroyChildren()
  if (!reward) return
  LoadManager.loadPrefab(path || SMALL_CELL, (_, prefab) => {
    // The container may have been destroyed while the prefab was loading.
    if (!prefab || !container.isValid) return
    // A concurrent call may have filled the container in the meantime.
    container.destroyChildren()
    // Reads the amounts from the reward itself; a nested `resource` record is not looked at here.
    for (const [kind, amount] of amounts(reward, { ...RESOURCES, ...GROWTH, ...GOLD }))
      addResource(container, prefab, kind, amount)
    addArmy(container, prefab, reward)
  })
}

/** The rate multiplies resources, not units and items. */
export function GetRewardToPanelByPrefab(
  container: Node,
  reward: Maybe<Reward>,
  resourceCell: Prefab,
  armyCell?: Maybe<Prefab>,
  rate = 1,
  itemCell?: Maybe<Prefab>,
): void {
  container.destroyChildren()
  if (!reward) return
  // The rate applies to energy and experience as well: 100 coins and 20 experience at a rate of 2
  // show as 200 and 40.
  for (const [kind, amount] of [...resourcesOf(reward), ...amounts(reward, GROWTH)])
    addResource(container, resourceCell, kind, amount * rate)
  addArmy(container, armyCell, reward)
  // Entries of `items` use the resource cell, while the "1001|1002" form below uses `itemCell` and
  // draws nothing when the caller gives none.
  for (const [id, count] of entries(reward.items)) addItem(container, resourceCell, id, String(count))
  for (const [id, count = ''] of listed(reward.item, reward.num)) addItem(container, itemCell, id, count)
}

// ── item cells ──

export function GetRewardToPanel_New(container: Node, reward: Maybe<Reward>, cell: Prefab): void {
  container.destroyChildren()
  if (!reward) return
  // The node joins the container before its `PropItem` is looked up; if the cell has none, the
  // optional calls below leave it as the prefab made it.
  const add = () => {
    const node = instantiate(cell)
    container.addChild(node)
    return node.getComponent(PropItem)
  }
  // `PropItem` is given numbers here, with 0 for a missing count.
  const numbers = ([id, count]: Listed) => [Number(id), Number(count ?? 0)] as const
  for (const [kind, amount] of [...resourcesOf(reward), ...amounts(reward, { ...GROWTH, ...MERIT })])
    add()?.UpdateRes(kind, amount)
  for (const one of entries(reward.items)) add()?.UpdateItem(...one)
  for (const one of entries(reward.build)) add()?.UpdateBuildingItem(...one)
  for (const one of entries(reward.armys)) add()?.UpdateArmyItem(...one)
  for (const one of entries(reward.itemStr, 'amount')) add()?.UpdateItem(...one)
  for (const one of listed(reward.item, reward.num)) add()?.UpdateItem(...numbers(one))
  // Buildings in text form need their counts: without `building_num` none are drawn, whereas items
  // in that form are drawn even without `num`.
  if (!reward.building_num) return
  for (const one of listed(reward.building, reward.building_num)) add()?.UpdateBuildingItem(...numbers(one))
}
