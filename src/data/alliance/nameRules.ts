/** The shortest name, and the shortest tag. */
export const SHORTEST = 3
export const LONGEST_NAME = 16
export const LONGEST_TAG = 4
/** Most characters of the notice, the introduction and a mail to all. */
export const LONGEST_TEXT = 200
export const LONGEST_MAIL_TITLE = 15

/** The text id that says which character a name may not have. */
export const nameFault = (name: string): string | undefined =>
  /^[\u4e00-\u9fa5A-Za-z0-9]*$/.test(name) ? undefined : '100315'

/** The same for a tag. */
export function tagFault(tag: string): string | undefined {
  if (/[\u4e00-\u9fa5]/.test(tag)) return '100316'
  return /[^!-\x7f]/.test(tag) ? '100317' : undefined
}

export const isGoodName = (name: string): boolean =>
  !nameFault(name) && name.length >= SHORTEST && name.length <= LONGEST_NAME

export const isGoodTag = (tag: string): boolean =>
  !tagFault(tag) && tag.length >= SHORTEST && tag.length <= LONGEST_TAG
