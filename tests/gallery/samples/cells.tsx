/*
 * Shows item cells side by side in a dialog made for the gallery. Each function in draws fills one
 * cell in its own way, and the sample makes a cell for each of them in the upper grid. The lower
 * grid gets small cells from the same helper that draws rewards elsewhere. To show another state
 * of a cell, add a function to draws.
 */
import { Dialog } from '#/assets/kit'
import cell from '#/assets/ko_prefab/item/PropItem'
import small from '#/assets/ko_prefab/item/resitem'
import { heroShard, ITEM, SIZES, skillBook, skillFragment } from '#/content/tables/goods/ids'
import { Layout, LayoutType, Node, prefab } from '@/engine'
import { BaseUI, UI } from '@/ui'
import { PropItem } from '@/ui/items'
import { GetRewardToPanelByPrefab } from '@/ui/rewards/GetRewardToPanel'

/** All that an item cell can show. */
const draws: ((item: PropItem) => void)[] = [
  item => item.UpdateItem(SIZES.trainingSpeedup + 1, 64),
  item => item.UpdateItem(ITEM.treasureBox, 2, 5),
  item => item.UpdateItem(heroShard(104), 18, 0, 0, '18/40'),
  item => item.UpdateItem_new(SIZES.gold + 2, 12, 10),
  item => item.UpdateItem_exchange(-1),
  item => item.UpdateRes(1, 12_500),
  item => item.UpdateRes(8, 300, 900),
  item => item.UpdateArmyItem(20009, 3),
  item => item.UpdateArmyItem(30004),
  item => item.UpdateBuildingItem(1710, 1),
  item => item.UpdateHeroItem(106),
  item => item.UpdateHeroItem(102),
  item => item.updateHeroSkillFragmentItem(skillFragment(2), 4, 10, 'item_name460002'),
  item => item.updateHeroSkillFragmentItem(skillFragment(3), 0, 10, '', true),
  item => item.updateHeroSkillFragmentItem(skillBook(4, 1), 2),
  item => {
    // The mark of a chosen cell is switched on by hand, after the item is drawn.
    item.UpdateItem(ITEM.recruitSuper, 1)
    item.choiceBg!.active = true
  },
]

/** Not one of the game's panels. */
class Shelf extends BaseUI {
  /**
   * UI didn't open this dialog, so closing it means destroying the node. As a BaseUI it is still
   * found and closed together with real panels.
   */
  override close(): void {
    this.node.destroy()
  }
}

/**
 * The names "cells" and "small" are what the sample looks the grids up by, so they must stay in
 * step with it.
 */
const shelf = prefab(() => (
  <Dialog name="cells" title="Item cells" height={760}>
    <Shelf />
    <Node name="cells" width={500} y={80}>
      <Layout type={LayoutType.Grid} spacingX={24} spacingY={26} centred={true} fitHeight={true} />
    </Node>
    <Node name="small" width={500} y={-270}>
      <Layout type={LayoutType.Grid} spacingX={14} centred={true} fitHeight={true} />
    </Node>
  </Dialog>
))

export default {
  'Item cells': () => {
    const dialog = shelf.instantiate()
    UI.popLayer.addChild(dialog)
    // Dialog puts its children inside this inner node, so both grids are searched for from here.
    const paper = dialog.find('frame/paper')!
    for (const draw of draws) {
      const node = cell.instantiate()
      paper.find('cells')!.addChild(node)
      draw(node.getComponent(PropItem)!)
    }
    // Three rewards at once, drawn with the small prefab in place of the large cell.
    GetRewardToPanelByPrefab(paper.find('small')!, { coin: 1500, gold: 20, exp: 300 }, small)
  },
}
