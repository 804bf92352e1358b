import { beforeEach, expect, test } from 'vitest'
import { GLOBAL } from '@/data'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import { replaceService } from '@/framework/service'
import { AppConfigTask } from './AppConfigTask'
import { setupErrorSystem } from './errorHooks'

const told: Record<string, any>[] = []

beforeEach(() => {
  told.length = 0
  replaceService('analytics', { PostAction: (_, error) => void told.push(error!) })
})

// Empty or cut-off JSON changes nothing, and an empty ResVer keeps version '1'. RVV is compared
// strictly, so the number 20191101 doesn't match where the text does.
test.each([
  ['', false, '1', false],
  ['{"DynOpen"', false, '1', false],
  ['{}', false, '1', false],
  ['{"DynOpen":1,"ResVer":"","RVV":20191101}', true, '1', false],
  ['{"DynOpen":true,"ResVer":"2","RVV":"20191101"}', true, '2', true],
])('the configuration %s', (json, opens, version, isReview) => {
  Object.assign(GLOBAL, { DynResOpen: false, DynResVer: '1', IsReviewVersion: false })
  new AppConfigTask().parse(json)
  expect([GLOBAL.DynResOpen, GLOBAL.DynResVer, GLOBAL.IsReviewVersion]).toEqual([opens, version, isReview])
})

test('errors are told in a text that fits into another', () => {
  setupErrorSystem()
  ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: new Error('no {"a"}') }))
  ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: { code: 5, serverToken: 'abc 1', at: 'x?token=abc' } }))
  // The token sits in JSON within JSON, so its quotes are escaped. It must be masked all the same,
  // and the backslashes stay.
  ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: new Error(JSON.stringify({ d: '{"token":"abc"}' })) }))
  // Only the first 49 of the 60 quotes are replaced, which leaves 11 as they were.
  globalThis.sendErrorInfoToBi!('"'.repeat(60), 'main')
  globalThis.sendErrorInfoToBi!(undefined as any, 'main')
  expect(told.map(({ errMsgInfo }) => errMsgInfo)).toEqual([
    'no #-@a@-#',
    'code 5serverToken ***at x?token=***',
    String.raw`#-@d@:@#-\@token\@:\@***\@-#@-#`,
    '@'.repeat(49) + '"'.repeat(11),
    undefined,
  ])
})

test('developers read the first error on their own server', () => {
  const shown: string[] = []
  replaceService('ui', {
    // Reports the panel as open after the first error, which keeps later ones from replacing it.
    isAsked: () => shown.length > 0,
    OpenUI: (...[, text]: unknown[]) => void shown.push(text as string),
  })
  setupErrorSystem()
  // Each pair is `isDevelop`, `OnlineServer`. Calm fails the first condition and gale the second;
  // fog is shown, and mist finds the panel taken.
  const servers = { calm: [false, false], gale: [true, true], fog: [true, false], mist: [true, false] }
  for (const [errMsgInfo, [isDevelop, OnlineServer]] of Object.entries(servers)) {
    Object.assign(GLOBAL, { isDevelop, OnlineServer })
    ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo }))
  }
  GLOBAL.isDevelop = false
  expect(shown).toHaveLength(1)
  expect(shown[0]).toContain('errMsgInfo:fog\n')
})
