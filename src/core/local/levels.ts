import { LOCAL } from './LocalManager'

/** "Lv.5", as the player's language writes it. */
export const levelText = (level: number | string): string => LOCAL.getText('name_001', level)

/** "House (Lv.5)". */
export const withLevel = (name: string, level: number): string => `${name} (${levelText(level)})`
