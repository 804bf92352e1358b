/*
 * Logs loading and construction times that exceed a limit, as a warning or, above the higher
 * limit, as an error.
 */
import { X } from '@/framework/errors'

/** Tells developers which panels take too long. Times are milliseconds. */
export function tryWarningSlowLoader(time: number, prefab: string): void {
  // Limits are exclusive: 200 ms only warns, 100 ms is silent.
  if (time > 200) X.error(`(优化建议) ${prefab} 加载时间太长 (${time} ms)，必须优化!`)
  else if (time > 100) X.warn(`(优化建议) ${prefab} 加载时间有点长 (${time} ms)，建议优化`)
}

export function tryWarningSlowConstruct(time: number, prefab: string): void {
  if (time > 40) X.error(`(优化建议) ${prefab} 实例化时间太长 (${time} ms)，必须优化!`)
  else if (time > 10) X.warn(`(优化建议) ${prefab} 实例化时间有点长 (${time} ms)，建议优化`)
}
