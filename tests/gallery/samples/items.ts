/*
 * Opens the views for a player who is short of something: a missing item, a missing resource and a
 * list of items to use up.
 */
import { researchItem, SIZES } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { LOCAL, tip } from '@/core/local'
import { UI } from '@/ui'
import { UseItemListPopup } from '@/ui/items/UseItemListPopup'
import { GetMoreComponent } from '@/ui/shortages/GetMoreComponent'

const missing = { itemid: researchItem(310000), needNum: 12 }

/**
 * In the list of items to use, each key is an item id and each value its count. The ids are
 * offsets from one base, and offset 2 is left out, so three kinds show.
 */
export default {
  'Get an item': () => UI.OpenUI('GetItemPanel', missing),
  'Get more': () => GetMoreComponent.tryShowResGetMoreView(GameDefine.ResourceType.Metal, 25_000),
  'Use items': () =>
    UseItemListPopup.showUseItemListView(
      { [SIZES.heroExperience]: 12, [SIZES.heroExperience + 1]: 3, [SIZES.heroExperience + 3]: 150 },
      () => tip('100154'),
      UI,
      LOCAL.getText('hero_UI021'),
      LOCAL.getText('hero_UI045', LOCAL.getText('hero_name101'), 24),
    ),
}
