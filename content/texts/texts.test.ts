/*
 * Guards the merged texts against mistakes that the type `Text` cannot express. The first group
 * checks ids, placeholders, vocabulary and the line format on the merged record; the second goes
 * the other way, collecting ids from the tables and source files and looking for those without a
 * text. Most checks gather the offenders and compare them with an empty list, so a failure prints
 * all of them at once.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { tables } from '../tables'
import { textIds } from '../tables/check'
import { allTexts, features, LANGUAGES, toWire } from './index'
import { usedTextIds } from './usedTextIds'

const entries = Object.entries(allTexts)

describe('texts', () => {
  test('no two features hold the same id', () => {
    // Read from the separate features, because in `allTexts` a later file has already replaced the
    // earlier text of the same id.
    const ids = Object.values(features).flatMap(texts => Object.keys(texts))
    // `indexOf` finds the first copy, so what remains is each further copy of an id.
    expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([])
  })

  // A blank text shows as its id, and a file's row holds neither a raw line break nor "^|".
  test('every text reaches the client in every language', () => {
    // An id of word characters cannot contain the "=" that ends it in the client's file. A line
    // feed is allowed in the words since `toWire` escapes it, but a carriage return is not.
    const faulty = entries.filter(
      ([id, text]) =>
        !/^\w+$/.test(id) ||
        text.length !== LANGUAGES.length ||
        text.some(words => !words.trim() || /\r|\^\|/.test(words)),
    )
    expect(faulty).toEqual([])
  })

  // Only the first of two equal placeholders is filled.
  test('all languages have the same placeholders, each once', () => {
    // The closing brace is optional so that a broken "{0" is found too and then fails the pattern
    // below. Sorting allows for word order: "Take the title “{1}” from {0}?" still yields `{0}`,
    // `{1}`.
    const placeholders = (words: string) => (words.match(/\{[^}]*\}?/g) ?? []).sort()
    const faulty = entries.filter(([, text]) => {
      // Simplified Chinese is the measure; its own placeholders are checked for repeats and form,
      // and the other languages are compared with them.
      const wanted = placeholders(text[0])
      return (
        new Set(wanted).size !== wanted.length ||
        wanted.some(placeholder => !/^\{[mn]?\d+\}$/.test(placeholder)) ||
        text.some(words => placeholders(words).join() !== wanted.join())
      )
    })
    expect(faulty).toEqual([])
  })

  test('each language has one word for an alliance', () => {
    // The words for an alliance are 联盟 and 聯盟 in Chinese, 同盟 in Japanese and "союз" in Russian;
    // the patterns catch the variants that would slip in from a neighbouring language.
    const faulty = entries.filter(
      ([, [simplified, traditional, , japanese, russian]]) =>
        /同盟/.test(simplified + traditional) || /[联聯連]盟/.test(japanese) || /альянс/i.test(russian),
    )
    expect(faulty).toEqual([])
  })

  test('line breaks travel as "\\n"', () => {
    // An unescaped line break in any text would add a row, so equal counts show that each text
    // stayed on its own line.
    const rows = toWire('en').split('\n')
    expect(rows).toHaveLength(entries.length)
    expect(rows).toContain('102156=Use')
  })
})

describe('ids in use have a text', () => {
  // Each id travels with the place that uses it, so that a failure says where to look.
  // `Object.hasOwn` keeps inherited names such as "constructor" from passing as texts.
  const missing = (ids: Iterable<[id: string, place: string]>) =>
    [...ids].filter(([id]) => !Object.hasOwn(allTexts, id)).map(([id, place]) => `${id} (${place})`)

  test('in tables', () => {
    expect(missing(textIds(tables))).toEqual([])
  })

  test.each(['src', 'assets', 'server'])('in %s', folder => {
    // Folders are relative to the working directory, and one that doesn't exist counts as empty,
    // so its case passes.
    const files = existsSync(folder) ? readdirSync(folder, { recursive: true, encoding: 'utf8' }) : []
    // Takes `.ts` and `.tsx` files at any depth but leaves out tests, whose ids need no text.
    const used = files
      .filter(file => /(?<!\.test)\.tsx?$/.test(file))
      .map(file => `${folder}/${file}`)
      .flatMap(file => usedTextIds(readFileSync(file, 'utf8')).map((id): [string, string] => [id, file]))
    expect(missing(used)).toEqual([])
  })
})
