/** The game's code for the language that a device names: "zh-Hans-CN" is "zh_cn". */
export function languageOf(deviceLanguage: string): string {
  if (deviceLanguage === '' || /^zh[-_][Hh]ans/.test(deviceLanguage)) return 'zh_cn'
  if (/^zh[-_][Hh]ant/.test(deviceLanguage)) return 'zh_tw'
  return deviceLanguage.startsWith('ja') ? 'ja' : deviceLanguage
}
