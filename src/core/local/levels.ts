import { LOCAL } from './LocalManager'

/** "Lv.5", as the player's language writes it. A record without a level leaves the number out. */
export const levelText = (level: number | string | null | undefined): string =>
  LOCAL.getText('name_001', level ?? '')

/** "House (Lv.5)". */
export const withLevel = (name: string, level: number): string => `${name} (${levelText(level)})`
