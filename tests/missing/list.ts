/** What the client already names and nobody has built yet. missing.test.ts keeps the list true. */
export const MISSING = {
  /** Declared in a contract, without a provider. */
  services: [],
  /** Described, without a prefab: the player reads "Not open yet". */
  panels: ['_BattleMainPanel'],
  /** Requests that the client can send and the local server doesn't answer. */
  answers: [],
  /** Built, and on no screen. */
  components: [
    'BagRowItem',
    'ButtonSwitch',
    'ComponentData',
    'FullScreenFit',
    'MList',
    'RemoteImage',
    'SciencePropItem',
    'TypingLabel',
    'WorldObjBase',
  ],
} as const
