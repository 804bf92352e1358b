import { int, text } from '../columns'
import { table } from '../Table'

/** The languages of the picker, in its order. Each names itself, so the names aren't text ids. */
export default table('language_setting', { id: int, lang_name: text, desc: text }, [
  { id: 1, lang_name: 'zh_cn', desc: '简体中文' },
  { id: 2, lang_name: 'zh_tw', desc: '繁體中文' },
  { id: 3, lang_name: 'en', desc: 'English' },
  { id: 4, lang_name: 'ja', desc: '日本語' },
  { id: 5, lang_name: 'ru', desc: 'Русский' },
])
