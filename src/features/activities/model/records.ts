import type { ActivityExtras, ActivityRecord, ActivityTargetRecord } from '#/protocol/activities'
import type { RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { Obj } from '@/framework/tool'

type ActivityFields = Required<Omit<ActivityRecord, 'showUiType' | 'extra' | 'atarget'>> & {
  showUiType: GameDefine.ActivityShowUIType | ''
}

/** Each field's default, which also says whether it is read as a number or as a text. */
const TARGET = {
  id: -1,
  type: -1,
  daily: -1,
  day: -1,
  desc: '',
  targetType: -1,
  target: -1,
  target1: '',
  preId: -1,
  rewardId: -1,
  targetTypeTittle: '',
  num: -1,
  state: GameDefine.ActivityTargetState.NONE as GameDefine.ActivityTargetState,
  page: -1,
  guide_id: 0,
  guide_para: 0,
  show_day: 0,
  purpose: 0,
  para: 0,
  task_show_limit: '',
  target_show_limit: '',
}
const ACTIVITY: ActivityFields = {
  id: -1,
  name: '',
  icon: '',
  banner: '',
  showUiType: '',
  desc: '',
  recharge: -1,
  type: -1,
  priority: -1,
  onoff: -1,
  condition: '',
  timeType: -1,
  para1: '',
  para2: '',
  limitTime: '',
  tableInfo: '',
  tableInfoType: -1,
  serverId: -1,
  today: -1,
  begintime: -1,
  endtime: -1,
  bannerTittle: '',
  bannerDes: '',
  festivalEntrance: 0,
  switch_control: '',
  jumpTo: '',
}
/** The fields that the server names differently. */
const KEYS: Record<string, keyof ActivityTargetRecord> = {
  guide_id: 'guideId',
  guide_para: 'guidePara',
  show_day: 'showDay',
}

/** A goal of an activity, which the server counts towards. */
export type ActivityTargetConfig = typeof TARGET & { rewardXml: RewardRow }
/** `extraOf` reads the `extra`. */
export type ActivityConfig = ActivityFields &
  Pick<ActivityRecord, 'extra'> & { atarget: ActivityTargetConfig[] }

/** What an activity tells beside its targets; nothing unless it is of that kind. */
export const extraOf = <Kind extends keyof ActivityExtras>(
  kind: Kind,
  activity: ActivityConfig | null,
): ActivityExtras[Kind] | undefined =>
  activity?.showUiType === kind ? (activity.extra as ActivityExtras[Kind] | undefined) : undefined

/** A tab of the hub without a server activity behind it. */
export interface ClientActivityTab {
  id: GameDefine.FakeActivityId
  showUiType: GameDefine.ActivityShowUIType
  activityName: string
  iconStr: string
  isClientActivity: true
}

export function readFields<Fields extends Record<string, number | string>>(
  defaults: Fields,
  data: object,
): Fields {
  const read = (key: string, usual: number | string) => {
    if (typeof usual === 'number') return Obj.getPropertyNumberByNames(data, usual, key)
    const value = Reflect.get(data, key)
    return ['string', 'number'].includes(typeof value) ? String(value) : usual
  }
  const fields = Object.entries(defaults).map(([name, usual]) => [name, read(KEYS[name] ?? name, usual)])
  return Object.fromEntries(fields)
}

export const objectsOf = <T>(list?: T[] | null): T[] =>
  Array.isArray(list) ? list.filter(one => one && typeof one === 'object') : []

const convertToActivityDayTargetConfig = (data: ActivityTargetRecord): ActivityTargetConfig => ({
  ...readFields(TARGET, data),
  rewardXml: data.rewardXml ?? {},
})

export const convertToActivityConfig = (data: ActivityRecord): ActivityConfig => ({
  ...readFields(ACTIVITY, data),
  extra: data.extra ?? undefined,
  atarget: objectsOf(data.atarget).map(convertToActivityDayTargetConfig),
})
