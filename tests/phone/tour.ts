import type { Point } from '@/engine'
import type { Probe } from '@/engine/view/probe'
import type { HomeMap } from '@/features/home/map/HomeMap'
import type { Phone } from './Phone'
import { firstSeen } from './sight'

declare const probe: Probe

/** The area that the finished player is fighting for. */
const GUARDED = 708

/** Plays from Home through the bag, the world map and a battle, and back. */
export async function tour(phone: Phone): Promise<void> {
  const { page } = phone
  const find = async (target: string) => (await page.evaluate(firstSeen, [target]))?.at ?? null
  const click = async (spot: Point | null) => {
    if (spot) await page.mouse.click(spot.x, spot.y)
    await phone.rest()
  }
  /** A tap may meet a cloud or a panel that still moves, so it is repeated until it has had its effect. */
  const tap = (target: string, isDone: () => Promise<boolean>) =>
    phone.until(`what follows "${target}"`, async () => {
      await click(await find(target))
      return isDone()
    })
  const shows = (target: string) => async () => (await find(target)) !== null
  const lacks = (target: string) => async () => (await find(target)) === null

  await tap('bagNode', shows('BagPanel'))
  await tap('close', lacks('BagPanel'))
  await tap('BtnWorld', shows('go'))
  await tap('go', shows('btn_Home'))
  await tap('btn_Home', shows('BtnWorld'))
  await phone.until('the guarded area', async () => {
    await click(await page.evaluate(showArea, GUARDED))
    return shows('Fight')()
  })
  await tap('Fight', shows('pile10008'))
  await click(await find('pile10008'))
  await tap('fight', lacks('pile10008'))
  await tap('Skip', shows('btn_back'))
  await tap('btn_back', lacks('btn_back'))
  await phone.rest()
}

/** Runs in the page: brings an area of the island into view, once there is an island. */
function showArea(id: number): Point | null {
  const map: HomeMap | undefined = Reflect.get(globalThis, 'TEST_HOME_MAP')
  const area = map?.AreaList.get(id)
  if (!map || !area?.isValid) return null
  map.moveTo(area.position, null, null, false)
  return probe.onPage(map.convertContainerToWorldPos(area.position))
}
