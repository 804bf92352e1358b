import { Emitter } from '../events/Emitter'
import type { Point } from '../geometry/Point'
import { covers } from '../touch/search'
import { touches } from '../touch/Touches'
import type { EditBox } from './EditBox'

/**
 * Knows the edit box that the player types in. Emits 'changed' when that is another one or none, 'text' when
 * its text has to be shown anew, and 'ending' just before the player leaves it.
 */
class Keyboard extends Emitter {
  box: EditBox | null = null

  constructor() {
    super()
    // The editing ends before the touch acts, so that a button works with what its handlers made of the text.
    touches.on('landing', (point: Point) => {
      if (this.box && !covers(this.box.node, point)) this.box.endEditing()
    })
  }

  give(box: EditBox | null): void {
    if (box === this.box) return
    this.box = box
    this.emit('changed', box)
  }
}

export const keyboard = new Keyboard()
