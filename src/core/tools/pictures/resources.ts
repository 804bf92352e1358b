/*
 * Maps a resource type to the path of its picture and to its translated name, both read from one
 * constant list. The two treat an unknown type differently: the picture falls back to the coin's,
 * so the coin entry must stay, while the name is empty.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'

const { ResourceType } = GameDefine

/** Picture and text id of the name. */
const LOOKS: Readonly<Record<number, readonly [picture: string, name?: string]>> = {
  [ResourceType.Coin]: ['img_res_jinbi', '100020'],
  [ResourceType.Wood]: ['img_res_mutou', '100018'],
  [ResourceType.Oil]: ['img_res_shiyou', '100019'],
  [ResourceType.Gold]: ['img_res_xunzhang', '100017'],
  [ResourceType.Oila]: ['img_res_shiyou', '110118'],
  [ResourceType.Metal]: ['img_res_jinshu', '110120'],
  [ResourceType.Soil]: ['img_res_xitu', '110121'],
  [ResourceType.Coal]: ['img_res_mei', '110122'],
  [ResourceType.Military]: ['img_res_junxianbi'],
  [ResourceType.Energy]: ['img_tili', 'resource_energy'],
  [ResourceType.Exp]: ['img_jingyan', '100492'],
  [ResourceType.Honor]: ['img_res_alliancehonor', '100021'],
  [ResourceType.Power]: ['img_zhandouli', '100022'],
}

/** Coins stand for whatever has no picture of its own. */
export const getResourceIcon = (type: number): string =>
  `UI/ko_common/${(LOOKS[type] ?? LOOKS[ResourceType.Coin]!)[0]}`

/** Some kinds have no name. */
export function getResourceName(type: number): string {
  // Covers a type that is not listed as well as one listed without a text id, so no text is looked
  // up for either.
  const name = LOOKS[type]?.[1]
  return name ? LOCAL.getText(name) : ''
}
