/*
 * Opens the bag panel with 500 or 20 records until one of its items is active in the scene, and
 * closes it between steps. Both sides refill one shared array before they open, so they can take
 * turns on the same canvas.
 */
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ItemData } from '@/data/bag'
import { BagItem } from '@/features/bag/panel/BagItem'
import { FWSEnv } from '@/framework/errors'
import type { Sides } from './Bench'

const FRAMES_AT_MOST = 3

export async function fullBag(): Promise<Sides> {
  FWSEnv.DEBUG = false
  const canvas = gameCanvas()
  const { ui } = canvas
  const rows = DATA.UserData.getItemListByBagType(1).map(
    ({ ItemId }) => TABLE.getTableDataById('item', ItemId)!,
  )
  // The tables have fewer than 500 items for one tab, so the records repeat their rows.
  const records = Array.from({ length: 500 }, (_, i) => {
    const record = new ItemData()
    record.UpdateData({ itemId: rows[i % rows.length]!.id, amount: 1 + i })
    return record
  })
  const held = DATA.UserData.getItemList()
  // Opens the panel once beforehand, so that first-time work falls outside the measured steps.
  ui.OpenUI('BagPanel', 0)
  await canvas.wait(2)
  ui.CloseUI('BagPanel', false)

  const open = (count: number) => () => {
    held.splice(0, held.length, ...records.slice(0, count))
    ui.OpenUI('BagPanel', 0)
    // Looks before it steps, so a bag that shows at once needs no frame; one still not there after
    // three throws.
    for (let frames = 0; !isDrawn(); frames++) {
      if (frames === FRAMES_AT_MOST) throw new Error('The bag takes too many frames')
      canvas.step()
    }
  }
  const isDrawn = () =>
    ui
      .getUIByUIData('BagPanel')
      ?.getComponentsInChildren(BagItem)
      .some(({ node }) => node.activeInHierarchy)

  return {
    ours: open(500),
    bare: open(20),
    rest() {
      ui.CloseUI('BagPanel', false)
      canvas.step()
    },
  }
}
