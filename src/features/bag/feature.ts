/*
 * Registers the bag with the rest of the game when it is imported: its services, a request made
 * after login, its panels and its button on the main screen. The panel classes are imported as
 * types alone, so registering them doesn't load their code. Other features reach the panels by the
 * names given here and the services by 'bag' and 'freeGold'.
 */
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { ItemTittleType } from '@/data/bag'
import { provide, provideLazily } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import { addToMainScreen, MainUiUnlockLv } from '@/ui/slots'
import type { ArmyBoxPanel } from './ArmyBoxPanel'
import type { DetailDesPanel } from './details/DetailDesPanel'
import type { PropDetailPanel } from './details/PropDetailPanel'
import type { RewardItemPanel } from './details/RewardItemPanel'
import type { BagDeleteItemPanel } from './dialogs/BagDeleteItemPanel'
import type { BagSelectArmyPanel } from './dialogs/BagSelectArmyPanel'
import type { BuyEnergyPanel } from './energy/BuyEnergyPanel'
import type { FreeGoldPanel } from './gold/FreeGoldPanel'
import { openBag } from './openBag'
import type { BagPanel } from './panel/BagPanel'
import type { ShoppingMallPanel } from './treasure/ShoppingMallPanel'
import type { TreasurePanel } from './treasure/TreasurePanel'
import type { UseItemCommonPanel } from './use/UseItemCommonPanel'

provide('bag', () => openBag)
// The import stands inside a function, so registering doesn't load the module. BuyEnergyPanel
// accordingly asks through withService with a callback rather than expecting the service at once.
provideLazily(
  'freeGold',
  () => import('./gold/freeGold'),
  code => code.freeGold,
)

fetchAfterLogin(RequestId.Get_BuildBoxesData, () => ({}))

/**
 * Each key is the name by which UI.OpenUI and UI.CloseUI know the panel, so renaming one means
 * changing those calls as well. The type argument ties the name to its class.
 */
const panels = describePanels({
  RewardItemPanel: panel<RewardItemPanel>('ui/RewardItemPanel'),
  FreeGoldPanel: panel<FreeGoldPanel>('ui/FreeGoldPanel'),
  TreasurePanel: panel<TreasurePanel>('ui/TreasurePanel'),
  ShoppingMallPanel: panel<ShoppingMallPanel>('ui/ShoppingMallPanel'),
  UseItemCommonPanel: panel<UseItemCommonPanel>({
    prefab: 'ui/UseItemCommonPanel',
    openAnime: OpenAnime.None,
    isSnapshot: true,
  }),
  ArmyBoxPanel: panel<ArmyBoxPanel>({ prefab: 'ui/ArmyBoxPanel', openAnime: OpenAnime.None, initType: 1 }),
  BagSelectArmyPanel: panel<BagSelectArmyPanel>('__subpack/bag/prefabSelectArmyPreview'),
  DetailDesPanel: panel<DetailDesPanel>({
    prefab: 'ui/DetailDesPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.None,
  }),
  PropDetailPanel: panel<PropDetailPanel>({
    prefab: 'ui/PropDetailPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.None,
  }),
  BuyEnergyPanel: panel<BuyEnergyPanel>({
    prefab: 'ui/BuyEnergyPanel',
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102073', height: 520 },
    isSnapshot: true,
  }),
  BagPanel: panel<BagPanel>({
    prefab: 'ui/BagPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102090', icon: 'bag' },
    ignorePadAdaptor: true,
  }),
  BagDeleteItemPanel: panel<BagDeleteItemPanel>({
    prefab: '__subpack/BagDeleteItemPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102052', width: 590, height: 381 },
  }),
})

/**
 * Merges the names above into the shared Panels interface; the types follow from the object, so a
 * new panel needs no second entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

/**
 * The kinds of goods named in receives below; resources such as gold are not among them.
 */
const { Army, Building, Item } = GameDefine.ResourceType

addToMainScreen({
  bagNode: {
    slot: 'foot',
    order: 1,
    icon: 'icon/bag',
    text: '102090',
    switch: GameDefine.FunctionKey.Bag,
    clearedInTutorial: true,
    // Either condition is enough: a player below the level still gets the button as soon as he
    // holds something of the army tab. Entries of the building tab alone don't bring it.
    when: () =>
      DATA.UserData.Level >= MainUiUnlockLv.bagBtn ||
      DATA.UserData.getItemListByBagType(ItemTittleType.type_army).length > 0,
    // Gives 'new' as soon as one entry is marked new, otherwise false. The events below cover the
    // lists read here, so a further source would need its event added there too.
    redPoint() {
      const { UserData } = DATA
      // Army and building entries are fetched by tab and joined to the list from getItemList, so
      // that news on those tabs lights the button as well.
      const boxes = [ItemTittleType.type_army, ItemTittleType.type_building].flatMap(tab =>
        UserData.getItemListByBagType(tab),
      )
      return [...UserData.getItemList(), ...boxes].some(({ IsNew }) => IsNew) && 'new'
    },
    events: [
      EventId.Item_ADD,
      EventId.Item_Update,
      EventId.Item_Update_Bag,
      EventId.BuildBox_ADD,
      EventId.BuildBox_Update,
      EventId.ArmyBox_ADD,
      EventId.ArmyBox_Update,
    ],
    receives: [Army, Building, Item],
    // Opens without a tab index, unlike openBag.ShowView, which passes one.
    onTap: () => UI.OpenUI('BagPanel'),
  },
})
