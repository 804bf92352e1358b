import data_config from '#/content/tables/settings/data_config'

/** A row of the table "data_config" as it stands there. */
export const settingText = (id: number): string => String(data_config.row(id).value)

export const setting = (id: number): number => Number(settingText(id))

/** Several rows at once. */
export const settings = <Ids extends number[]>(...ids: Ids) =>
  ids.map(setting) as { [Place in keyof Ids]: number }

/** A row whose numbers are joined by "|". */
export const settingList = (id: number): number[] => settingText(id).split('|').filter(Boolean).map(Number)
