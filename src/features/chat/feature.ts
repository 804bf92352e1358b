import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { withProfile } from '@/ui/withProfile'

const panels = describePanels({
  PlayerInfoPanel: panel<[uid: string]>('ui/prefabPlayerInfoPanel'),
  PowerRankPanel: { prefab: 'ui/prefabPowerRank', initType: 1 },
  ChatPrivatePanel: { prefab: 'ui/chatPrivatePanel', openAnime: OpenAnime.None },
  ChatMainPanel: {
    prefab: 'ui/NchatMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102419' },
    ignorePadAdaptor: true,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  btnPowerRank: {
    slot: 'lowerRight',
    order: 20,
    icon: 'icon/podium',
    text: 'main_ranking',
    scene: SceneName.WORLD,
    switch: GameDefine.FunctionKey.Share,
    hiddenInTutorial: true,
    onTap: () => withProfile(() => UI.OpenUI('PowerRankPanel')),
  },
})
