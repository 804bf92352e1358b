export { GameServer } from '#/server/core/GameServer'
export { Site } from '#/server/web/site'
export { FakeHost, HttpAnswer, installHost } from '@/engine'
