import { Label, Node, ProgressBar, ref } from '@/engine'

/** What the main screen's code shows, hides and moves, under the names of its fields. */
export const bound = () => ({
  Top: ref(Node),
  powerNode: ref(Node),
  DiamondNode: ref(Node),
  AddGold1: ref(Node),
  ResNodeHome: ref(Node),
  EnergyTips: ref(Node),
  UIAlert: ref(Node),
  leftIconsNode: ref(Node),
  rightIconsNode: ref(Node),
  rightBottomIconsNode: ref(Node),
  QuestNode: ref(Node),
  ProgressEnergy: ref(ProgressBar),
  LabEnergy: ref(Label),
  EnergyTipsLab: ref(Label),
})

export type Bound = ReturnType<typeof bound>
