/*
 * Samples for the player's account, settings, servers and promotions. Those that need data put it
 * into DATA or a service first and then open the panel, so the panel finds it there.
 */
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const CHARACTERS = [
  { serverId: 1, uid: 100_001, level: 12, userName: 'Ann' },
  { serverId: 2, uid: 200_031, level: 4, userName: 'Tin Admiral', isUnion: 1 },
]

/**
 * Fills in four servers and two characters, and returns the stored characters, not the raw ones,
 * for panels that take one as an argument. The characters' serverId values 1 and 2 match the first
 * two servers.
 */
function withServers() {
  const rates = [10, 40, 90, 0]
  // The index gives the id and the countries: index 0 becomes server 1 with "cn,jp", index 1
  // becomes server 2 with "de,fr".
  const server = (rate: number, i: number) => ({
    id: i + 1,
    rate,
    url: 'game.local',
    countrys: i % 2 ? 'de,fr' : 'cn,jp',
  })
  DATA.UserData.UpdateServerList(rates.map(server))
  DATA.UserData.UpdateUserServerList({ serverList: CHARACTERS })
  return DATA.UserData.UserServerList
}

/**
 * Called by map, so the id is the index: "darts" gets 0, a time limit of 3 and a reward of 20;
 * "garden" gets 50 and "dice" 80, both with a limit of 0.
 */
const promoted = (name: string, id: number) => ({
  id,
  appid: name,
  path: '',
  app_name: `promotion_${name}`,
  dialogId: `promotion_${name}_text`,
  icon: `promotion_${name}`,
  status: id,
  time_limit: id === 0 ? 3 : 0,
  diamond_reward: 20 + 30 * id,
})

export default {
  'Account hub': () => UI.OpenUI('UserInfoPanel'),
  Settings() {
    service('blockList').load('100007,Rusty Pete,;100008,,')
    UI.OpenUI('UserSettingPanel')
  },
  'Developer switches': () => UI.OpenUI('DevSwitchPanel'),
  Characters() {
    withServers()
    UI.OpenUI('ChooseServerPanel')
  },
  Servers() {
    withServers()
    UI.OpenUI('ServerListPanel')
  },
  'Delete a character': () => UI.OpenUI('CharacterDeletePanel', withServers()[1]!),
  'Link the account': () => UI.OpenUI('BindAccountPanel', {}),
  'Move to the app': () => UI.OpenUI('MigrateAccountPanel'),
  'More games'() {
    DATA.UserData.UpdatePromotionsData(['darts', 'garden', 'dice'].map(promoted))
    UI.OpenUI('PromotionListPanel')
  },
  'Shortcut gift': () => UI.OpenUI('MyAppRewardPanel'),
}
