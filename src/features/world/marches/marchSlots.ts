import { BuildingGroup } from '@/core/const/buildings'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { openScience } from '@/features/science'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { MARCHES } from './Marches'

/** The research that adds a march, and the family of the building in which it is done. */
const SCIENCE_GROUP = 324000
const LABORATORY = BuildingGroup.SCIENCE

const canBuyCard = () => service('exchange').isMonthlyCardCanBuy() ?? false
const buyCard = () => service('exchange').buyMonthlyCard()
const canResearch = () => !DATA.UserData.haveScienceByGroupId(SCIENCE_GROUP)

/** Whether the player can still get one more march slot. */
export const needShowAddAMarchQueueTip = (): boolean => canBuyCard() || canResearch()

export function offerMarchSlot(): void {
  if (canBuyCard()) ask('100271', '112347', buyCard)
  else if (canResearch()) ask('112348', '112347', gotoSciencePanel)
}

function ask(contentId: string, titleId: string, go: () => void, yesId = '101032') {
  service('confirm').ask({
    content: LOCAL.getText(contentId),
    title: LOCAL.getText(titleId),
    delegate: UI,
    sureCallBack: go,
    btnSureString: yesId && LOCAL.getText(yesId),
  })
}

function gotoSciencePanel() {
  if (DATA.UserData.checkBuildingGroupExists(LABORATORY)) openScience()
  else tip('112352')
}

/**
 * False, after the offer of the monthly card or else the tip, when all the player's marches are out. With
 * `offersResearch`, a player who can't buy the card is told of the research that he lacks.
 */
export function checkFreeMarchSlot(tipId: string, { offersResearch = false } = {}): boolean {
  if (MARCHES.myMarchNum < MARCHES.myMarchNumMAX) return true
  if (canBuyCard())
    ask('100271', '101031', () => {
      service('analytics').PostAction('ExMarchMonthlyCard')
      buyCard()
    })
  else if (offersResearch && canResearch()) ask('118748', '101031', gotoSciencePanel, '')
  else tip(tipId)
  return false
}
