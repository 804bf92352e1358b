/*
 * Asks hostedFile for paths as the game would and checks the content, the pack of tables, how long
 * a file may be kept and which paths yield nothing. The present version is read from the served
 * configuration, since it changes with the content.
 */
import { expect, test } from 'vitest'
import { START_TABLES } from '@/core/table'
import { hostedFile } from './host'

test('serves each file at its address, for any version', () => {
  const table = hostedFile('/DynRes/7/assets/table/language_setting_7.txt')
  expect(String(table?.body).split('^|').slice(0, 3)).toEqual([
    'id`lang_name`desc',
    'int`string`string',
    '1`zh_cn`简体中文',
  ])
  expect(String(hostedFile('/DynRes/20191101/assets/locale/en_20191101.txt')?.body)).toContain('102156=Use')
  expect(String(hostedFile('/DynRes/7/assets/table/global_switches_7.txt')?.body)).toMatch(/mt:\d+.*zlt:\d+/)
  expect(JSON.parse(String(hostedFile('/DynRes/corvane_app_config.json')!.body)).ResVer).toBeTruthy()
})

test('one file holds every table that the game fetches at its start', () => {
  const { ResVer, TablePack } = JSON.parse(String(hostedFile('/DynRes/corvane_app_config.json')!.body))
  const fileOf = (name: string) =>
    String(hostedFile(`/DynRes/${ResVer}/assets/table/${name}_${ResVer}.txt`)?.body)
  const alone = START_TABLES.map(name => [name, fileOf(name)])
  // The pack may hold more tables than these, but each of these must equal the file served alone.
  expect(JSON.parse(fileOf(TablePack))).toMatchObject(Object.fromEntries(alone))
})

test('lets a file be kept only under the version that the configuration names', () => {
  const { ResVer } = JSON.parse(String(hostedFile('/DynRes/corvane_app_config.json')!.body))
  const isKept = (version: string) =>
    hostedFile(`/DynRes/${version}/assets/locale/en_${version}.txt`)?.isForever
  // The old version still gets its file, or the second value would be undefined instead of false.
  expect([isKept(ResVer), isKept('20191101')]).toEqual([true, false])
})

// In turn: two versions that differ, an unknown table, a name that plain objects inherit, a
// language not offered, and a name with dots and slashes.
test.each([
  '/DynRes/7/assets/table/language_setting_8.txt',
  '/DynRes/7/assets/table/nothing_7.txt',
  '/DynRes/7/assets/table/constructor_7.txt',
  '/DynRes/7/assets/locale/de_7.txt',
  '/DynRes/7/assets/table/../../host_7.txt',
])('has no file at %s', path => {
  expect(hostedFile(path)).toBeUndefined()
})
