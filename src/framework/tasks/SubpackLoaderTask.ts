import { assets } from '@/engine'
import { X } from '../errors'
import { Task } from './Task'

/** Brings the sub-package, where the game is split into a main package and that one. */
export class SubpackLoaderTask extends Task {
  constructor(private readonly hasSubpack: boolean) {
    super()
  }

  override begin(): void {
    super.begin()
    if (this.begun || this.done) return
    this.begun = true
    if (!this.hasSubpack) return this.callListener('onCompleted')
    assets.loadPackage('subpack', error => {
      X.log(error ? '子包加载失败' : '子包加载成功')
      this.callListener(error ? 'onError' : 'onCompleted')
    })
  }
}
