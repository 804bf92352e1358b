import { Label, Node, ProgressBar, type Ref, ref } from '@/engine'

/** The nodes that the main screen's code shows, hides and moves. */
const NODES = [
  // The bar on top
  'Top',
  'vipNode',
  'powerNode',
  'DiamondNode',
  'AddGold1',
  'ResNodeHome',
  'EnergyTips',
  'UIAlert',
  // The columns at the sides
  'leftIconsNode',
  'rightIconsNode',
  'giftShopNode',
  'DailyQuestNode',
  'levelUpPopUpBtnNode',
  'rightBottomIconsNode',
  'btnPowerRank',
  'countryBtn',
  'countryBtnTipNode',
  'friendsBtn',
  // The bar along the foot, and what stands on it
  'Bottom',
  'BtnBuild',
  'NodeNewBuilding',
  'bagNode',
  'HeroBtn',
  'HeroBtnTip',
  'allianceBtn',
  'allianceFirstJoinNode',
  'mailBtn',
  'BtnWorld',
  'ChatNode',
  'QuestNode',
] as const

/** One reference each, under the names of the fields that they are for. */
export const bound = () => ({
  ...(Object.fromEntries(NODES.map(name => [name, ref(Node)])) as Record<(typeof NODES)[number], Ref<Node>>),
  vipLabel: ref(Label),
  ProgressEnergy: ref(ProgressBar),
  LabEnergy: ref(Label),
  LabEnergyMax: ref(Label),
  EnergyTipsLab: ref(Label),
  lblUnlock: ref(Label),
})

export type Bound = ReturnType<typeof bound>
