/** How the keys of secret values end. */
const KEY = '(?:token|password|passwd|secret|receipt|session_?key|(?:login|app|js|auth)_?code)'
/** Matches secret values by their key, in URLs and JSON texts, including nested ones. */
const SECRET = new RegExp(String.raw`(${KEY}["'\\]*\s*[=:]\s*["'\\]*)[^&"'\\\s,;}]+`, 'gi')
const SECRET_KEY = new RegExp(`${KEY}$`, 'i')

/** The text as it may enter logs and reports: values of tokens, receipts and login codes are struck out. */
export const withoutSecrets = (text: string) => text.replace(SECRET, '$1***')

/** The fields of a record as they may enter a report: "name value", with nothing in between. */
export const fieldsWithoutSecrets = (record: object) =>
  Object.entries(record)
    .map(([name, value]) => `${name} ${SECRET_KEY.test(name) ? '***' : withoutSecrets(String(value))}`)
    .join('')
