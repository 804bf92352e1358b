/*
 * Keeps two sets of promoted icons, one general and one keyed by point name, and puts icons from
 * them on the screen. `init` starts two independent fetches; each reply is kept raw, filtered for
 * the player, and then announced. The show methods hand a node a copy of the current list, so a
 * node made before a reply goes on drawing from what was there then. The redraw timers are started
 * by `startFreshAdIcon`, which `onForeGround` calls.
 */
import { clearTimer, type Point, setRepeatingTimer } from '@/engine'
import { announce } from '../base/NotificationCenter'
import { getConfigSignStr } from '../base/shareManager'
import { AdType, adNodeClass } from './AdNode'
import { IconFetch } from './IconFetch'
import { AnimType, type Icon, iconsForPlayer, intervalOf } from './icons'

const ORIGIN = { x: 0, y: 0 }

/** The icons of other mini programs that the publisher promotes: a general list, and lists for named points. */
class CrossPromotion {
  readonly AnimType = AnimType
  readonly adNodeClass = adNodeClass
  readonly getConfigSignStr = getConfigSignStr
  rawAdInfoList: unknown
  rawNewAdInfoDict: unknown
  allAdInfoList: Icon[] = []
  allNewAdInfoDict: Record<string, Icon[]> = {}
  readonly adNodeList: adNodeClass[] = []
  readonly newAdNodeList: adNodeClass[] = []
  /** The advertisements of the point that was shown last. */
  newAdPointInfoList: Icon[] = []
  iconTimer = 0
  newIconTimer = 0

  /**
   * A missing list empties the filtered one but keeps the last raw reply, and nothing is
   * announced.
   */
  private readonly general = new IconFetch('api.getCrossConfig', 'requestADInfo', list => {
    this.allAdInfoList = []
    if (!list) return
    this.rawAdInfoList = list
    this.processIconConfigInfo()
  })

  private readonly points = new IconFetch('api.getCrossConfigNew', 'requestNewADInfo', lists => {
    this.allNewAdInfoDict = {}
    if (!lists) return
    this.rawNewAdInfoDict = lists
    this.processNewIconConfigInfo()
  })

  get retryCrossTimes(): number {
    return this.general.attemptsLeft
  }

  get retryNewAdTimes(): number {
    return this.points.attemptsLeft
  }

  init(): void {
    this.requestADInfo()
    this.requestNewAdInfo()
  }

  requestADInfo(): void {
    this.general.request()
  }

  requestNewAdInfo(): void {
    this.points.request()
  }

  /**
   * The filter reads the player's id and device class at the moment of the call, so this brings
   * both lists up to date after either has changed, without a new request. Nodes already made keep
   * their copies.
   */
  processRawConfigInfo(): void {
    this.processIconConfigInfo()
    this.processNewIconConfigInfo()
  }

  processIconConfigInfo(): void {
    this.allAdInfoList = iconsForPlayer(this.rawAdInfoList)
    announce('GET_ADMANAGER_ICON_INFO_SUCCESS', this.allAdInfoList)
  }

  processNewIconConfigInfo(): void {
    // Without a raw reply this gives an empty dictionary, and the announcement still goes out.
    const points = Object.entries(this.rawNewAdInfoDict ?? {})
    this.allNewAdInfoDict = Object.fromEntries(points.map(([name, icons]) => [name, iconsForPlayer(icons)]))
    announce('GET_ADMANAGER_NEWICON_INFO_SUCCESS', this.allNewAdInfoDict)
  }

  showAd(position: Point = ORIGIN, tag?: string): void {
    const node = new adNodeClass(AdType.General, [...this.allAdInfoList], tag)
    node.createAdNode(position)
    // The node is listed before its prefab has loaded; `resetBtnIcon` passes over it until it is
    // mounted.
    this.adNodeList.push(node)
  }

  showNewAd(position: Point = ORIGIN, pointName?: string, tag?: string): void {
    if (!pointName) return
    // `hasOwn` keeps inherited names such as `toString` from passing as points.
    if (typeof pointName !== 'string' || !Object.hasOwn(this.allNewAdInfoDict, pointName))
      return console.error('This PointName Does Not Exist!Please Check!')
    // The second timer takes its interval from this list at its next start, so the point shown
    // last sets the pace for the nodes of earlier points too.
    this.newAdPointInfoList = this.allNewAdInfoDict[pointName]!
    const node = new adNodeClass(AdType.Point, [...this.newAdPointInfoList], tag)
    node.createAdNode(position)
    this.newAdNodeList.push(node)
  }

  readonly getAdNodeList = () => this.adNodeList
  readonly getNewAdNodeList = () => this.newAdNodeList
  readonly getAdInfoList = () => this.allAdInfoList
  readonly getNewAdInfoDict = () => this.allNewAdInfoDict
  readonly getAdNodeByTag = (tag?: string | number) => tagged(this.adNodeList, tag)
  readonly getNewAdNodeByTag = (tag?: string | number) => tagged(this.newAdNodeList, tag)

  freshAdIconByTime(): void {
    for (const node of this.adNodeList) node.resetBtnIcon()
  }

  freshNewAdIconByTime(): void {
    for (const node of this.newAdNodeList) node.resetBtnIcon()
  }

  startFreshAdIcon(): void {
    try {
      this.iconTimer = restart(this.iconTimer, this.allAdInfoList, () => this.freshAdIconByTime())
      this.newIconTimer = restart(this.newIconTimer, this.newAdPointInfoList, () =>
        this.freshNewAdIconByTime(),
      )
    } catch (error) {
      console.error('Error: startFreshAdIcon==>', error)
    }
  }

  onForeGround(): void {
    // Redraws at once and then restarts the timers, so the next redraw comes a whole interval
    // later.
    this.freshAdIconByTime()
    this.freshNewAdIconByTime()
    this.startFreshAdIcon()
  }
}

/**
 * Tags are compared as text, so 5 finds "5", and of nodes with the same tag the one shown first is
 * found. An empty tag or the number 0 gives null.
 */
const tagged = (nodes: adNodeClass[], tag?: string | number) =>
  (tag && nodes.find(node => String(node.adTag) === String(tag))) || null

/**
 * Clears the running timer first, because each return to the foreground comes through here and
 * timers would otherwise pile up. If no icon names an interval, 10 seconds become 1000 * 10 =
 * 10000. Later changes to the list don't alter the pace until the next restart.
 */
function restart(timer: number, icons: Icon[], refresh: () => void): number {
  if (timer) clearTimer(timer)
  return setRepeatingTimer(refresh, 1000 * intervalOf(icons))
}

export const AdManager = new CrossPromotion()
