/** Matches secret values by their key, in URLs and JSON texts, including nested ones. */
const SECRET =
  /((?:token|password|passwd|secret|receipt|session_?key|(?:login|app|js|auth)_?code)["'\\]*\s*[=:]\s*["'\\]*)[^&"'\\\s,;}]+/gi

/** The text as it may enter logs and reports: values of tokens, receipts and login codes are struck out. */
export const withoutSecrets = (text: string) => text.replace(SECRET, '$1***')
