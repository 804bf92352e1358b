import { Component } from '../node/Component'

/** Takes all touches on its node, so that nothing beneath gets them. */
export class BlockInput extends Component {
  override onTouch(): void {}
}
