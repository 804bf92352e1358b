/*
 * Opens two panels by name; the tip is a prefab, added to the pop layer once loaded.
 */
import { assets, Prefab } from '@/engine'
import { UI } from '@/ui'

export default {
  'Table view': () => UI.OpenUI('TableViewTemplate'),
  'Favourite tip': () =>
    assets.load('ko_prefab/ui/prefabMiniProTip', Prefab, (_, tip) =>
      UI.popLayer.addChild(tip!.instantiate()),
    ),
  'Sub-package': () => UI.OpenUI('SubPackSample'),
}
