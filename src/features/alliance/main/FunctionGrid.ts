/*
 * Opens the alliance feature whose button was tapped and keeps the badges on the buttons current.
 * A tap's id is looked up in `FUNCTIONS`, whose entries open a view or show a tip instead. The
 * badges are drawn from the alliance service and the player's list of rallies when a heard event
 * arrives or the main panel calls `UpdateRedPoints`. The grid keeps no counts of its own.
 */
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { OFFICER_RANK } from '@/data/alliance'
import { Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service, withService } from '@/framework/service'
import { tip, UI } from '@/ui'
import { withProfile } from '@/ui/withProfile'
import { NO_RIGHT, NOT_OPEN } from '../words'

const { AllianceFunction, FunctionKey } = GameDefine

/**
 * The main panel uses the same test to pale its mail button, so the button's look and the tap's
 * result agree. A missing rank counts as 0.
 */
export const mayMailAll = (): boolean => (DATA.UserData.Alliance.Rank ?? 0) >= OFFICER_RANK

const FUNCTIONS: Partial<Record<GameDefine.AllianceFunction, () => void>> = {
  [AllianceFunction.Mail]() {
    if (mayMailAll()) UI.OpenUI('MailAllianceSendToAllPanel')
    else tip(NO_RIGHT)
  },
  [AllianceFunction.War]() {
    if (DATA.UserData.FunctionOn(FunctionKey.AlliacneAssemlby)) UI.OpenUI('AllianceAssemlbyPanel')
    else tip('100349')
  },
  [AllianceFunction.Shop]: () => UI.OpenUI('AllianceShopPanel'),
  [AllianceFunction.Science]() {
    // Asks for the science data at each tap, besides the fetch that the main panel makes.
    withService('allianceScience', science => science.getScienceData())
    UI.OpenUI('AllianceSciencePanel')
  },
  [AllianceFunction.Rank]: () => UI.OpenUI('AllianceMemberRankPopup', DATA.UserData.Alliance.Aid),
  [AllianceFunction.Help]: () => withService('allianceHelp', help => help.ShowView()),
  [AllianceFunction.Territory]: () => UI.OpenUI('AllianceTerritoryMainPanel'),
  [AllianceFunction.Unkonw]: () => tip(NOT_OPEN),
  [AllianceFunction.Apply]: () => withProfile(() => UI.OpenUI('AllianceApplyPopup')),
}

/** The main panel's eight buttons to the alliance's features, with their red points. */
export class FunctionGrid extends ComponentBase {
  static override readonly hears = hearing<FunctionGrid>({
    AllianceHelpUpdate: 'UpdateRedPoints',
    AllianceShopStatus: 'UpdateRedPoints',
    AllianceScienceClick: 'UpdateRedPoints',
    AssemblyCreate: 'UpdateAssemblyTipsNode',
    AssemblyDel: 'UpdateAssemblyTipsNode',
    AssemblyUpdate: 'UpdateAssemblyTipsNode',
    AssemblysUpdate: 'UpdateAssemblyTipsNode',
  })

  AllianceAssemblyTipsNode!: Node
  AllianceShopTipsNode!: Node
  AllianceScienceTipsNode!: Node
  AllianceHelpTipsNode!: Node
  AllianceApplyTipsNode!: Node

  onAllianceFunctionClick(_event: unknown, id: string): void {
    // An id without an entry in the table is ignored.
    FUNCTIONS[Number(id) as GameDefine.AllianceFunction]?.()
  }

  /** The list of rallies is fetched at each opening, so their count follows its events alone. */
  UpdateAssemblyTipsNode(): void {
    showCount(this.AllianceAssemblyTipsNode, DATA.UserData.AllianceAssemlbyDatas.length)
  }

  /**
   * Leaves out the badge for rallies, which `UpdateAssemblyTipsNode` draws. The science point is
   * lit until the player has tapped science that day; `AllianceScienceClick` then redraws it.
   */
  UpdateRedPoints(): void {
    const alliance = service('alliance')
    showCount(this.AllianceHelpTipsNode, alliance.helpsWaiting())
    showCount(this.AllianceApplyTipsNode, alliance.applicationsToAnswer())
    this.AllianceScienceTipsNode.active = !alliance.isClickAllianceScienceToday()
    this.AllianceShopTipsNode.active = alliance.haveAllianceShopRefresh()
  }
}

function showCount(badge: Node, count: number) {
  // A count of 3 shows the badge with "3", and 0 hides it. The badge needs a label in its tree, or
  // the next line throws.
  badge.active = count > 0
  badge.getComponentInChildren(Label)!.text = String(count)
}
