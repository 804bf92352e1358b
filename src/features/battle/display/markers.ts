import { ComponentBase } from '@/framework/component'

/** Marks the point of a unit's model from which it fires. */
export class FireNode extends ComponentBase {}

/** Marks a point of a unit's model that raises dust or foam. */
export class FootNode extends ComponentBase {}

/** Marks a projectile. */
export class Bullet extends ComponentBase {}

export const BulletType = { Line: 2, Jump: 3, None: 4 } as const

/** The three operations of one state of a state machine. */
export class FSM {
  constructor(
    readonly OnEnter: () => void,
    readonly Update: (dt: number) => void,
    readonly OnLeave: () => void,
  ) {}
}
