/** The gold that the fund pays for reaching a player level. */
export interface FundRule {
  level: number
  gold: number
}

/** Reads "5,100|8,150". An entry without its gold is skipped. */
export const parseFundRules = (value: unknown): FundRule[] =>
  String(value ?? '')
    .split('|')
    .map(entry => entry.split(',').map(field => Number.parseInt(field, 10)))
    .flatMap(([level, gold]) => (gold === undefined ? [] : { level: level!, gold }))
