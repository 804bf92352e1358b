export { GameServer } from '#/server/core/GameServer'
export { islandOf } from '#/server/home/islands'
export { Site } from '#/server/web/site'
export { FakeHost, HttpAnswer, installHost } from '@/engine'
