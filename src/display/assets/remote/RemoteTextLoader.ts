import { X } from '@/framework/errors'
import { WebClient } from '@/framework/http'
import { LoaderTask } from '../LoaderTask'
import { GetDynResUrl } from './GetDynResUrl'
import { LARGE_TEXTURE_LOAD_TIME } from './timeLimits'

export interface TextCallback {
  func: (key: string, text: string) => void
  target?: unknown
}

/**
 * Fetches a text of the resource host. An empty one completes the task without the callback:
 *
 *     new RemoteTextLoader('item', RemoteAssetType.Table, { func: (name, text) => TABLE.parseTable(text, name) })
 */
export class RemoteTextLoader extends LoaderTask {
  /** The host's last answer was that it has no such file. */
  isMissing = false
  private content = ''

  constructor(
    readonly key: string,
    protected readonly type: number,
    private readonly cb?: TextCallback | null,
  ) {
    super('正在加载文本资源')
  }

  override getOverTimeSetting(): number {
    return LARGE_TEXTURE_LOAD_TIME * 1000
  }

  protected load(fail: () => void): void {
    if (this.content) return this.callListener('onCompleted')
    this.callListener('onProgress')
    this.fetch(GetDynResUrl(this.key, this.type), fail)
  }

  protected fetch(url: string, fail: () => void): void {
    WebClient.get(url, null, answer => {
      this.isMissing = answer.status === 404
      if (answer.ok) this.take(answer.text, fail)
      else fail()
    })
  }

  protected take(text: string, fail: () => void): void {
    this.content = text
    this.done = true
    try {
      if (text) this.cb?.func.call(this.cb.target, this.key, text)
    } catch (error) {
      X.error('RemoteTextLoader', '加载远程文本失败', error)
      return fail()
    }
    this.callListener('onCompleted')
  }
}
