import { moveBy, place, point, repeatForever, runAction, sequence, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'

export enum BgAniType {
  Up,
  Down,
  Left,
  Right,
}

/** One tile's way in each direction. */
export const wayOf = (width: number, height: number, direction: BgAniType) =>
  [point(0, height), point(0, -height), point(-width, 0), point(width, 0)][direction]!

/** Scrolls a strip of equal tiles without end: after one tile's length it jumps back, which looks the same. */
export class PlayBgAni extends ComponentBase {
  /** Seconds for 100 pixels. */
  bgMoveSpeed = 0.4

  PlayAni(width: number, height: number, direction: BgAniType): void {
    this.StopAni()
    const way = wayOf(width, height, direction)
    const time = (this.bgMoveSpeed * Math.abs(way.x + way.y)) / 100
    runAction(this.node, repeatForever(sequence(moveBy(time, way), place(point()))))
  }

  StopAni(): void {
    stopAllActions(this.node)
    this.node.setPosition(0, 0)
  }
}
