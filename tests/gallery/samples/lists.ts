import { assets, Prefab } from '@/engine'
import { replaceService } from '@/framework/service'
import { UI } from '@/ui'

export default {
  'Table view': () => UI.OpenUI('TableViewTemplate'),
  'Favourite tip': () => {
    replaceService('launch', { Platform: 'ios' })
    replaceService('platform', { isPad: () => false })
    assets.load('ko_prefab/ui/prefabMiniProTip', Prefab, (_, tip) => UI.popLayer.addChild(tip!.instantiate()))
  },
  'Sub-package': () => UI.OpenUI('SubPackSample'),
}
