/*
 * Turns the state of a site or the throne into an icon, a tinted text or a plain string, all from
 * one table that is built as the module loads.
 */
import { WorldSiteState } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { Color, type Label, type Sprite } from '@/engine'

/** How sites and the throne show whether they can be attacked. */
const STATE_LOOKS = {
  [WorldSiteState.CLOSE]: look('worldSiterState_close', '75eaff', 'alliance_120548'),
  [WorldSiteState.FIGHT]: look('worldSiteState_fighting', 'fa582b', '100415'),
  [WorldSiteState.PEACE]: look('worldSiteState_protect', '89eb6a', '100414'),
}

/**
 * Must stay a hoisted function: the table above calls it during loading, when a `const` arrow
 * would not be initialised yet.
 */
function look(icon: string, color: string, text: string) {
  return { icon: `image/world_unit/${icon}`, color: Color.fromHex(color), text }
}

export function showState(state: WorldSiteState, label: Label, sprite: Sprite): void {
  // An unknown state looks like CLOSE here, whereas the text getter below returns an empty string.
  const { icon, color, text } = STATE_LOOKS[state] ?? STATE_LOOKS[WorldSiteState.CLOSE]
  label.text = LOCAL.getText(text)
  label.node.color = color
  UpdateSpriteFrame(icon, sprite)
}

/** Empty for an unknown state. */
export const getWorldSiteStateText = (state?: WorldSiteState): string =>
  state !== undefined && state in STATE_LOOKS ? LOCAL.getText(STATE_LOOKS[state].text) : ''
