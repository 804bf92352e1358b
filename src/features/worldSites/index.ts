// What the throne shares with the world sites.
export { ShowThroneView } from './garrison/openGarrison'
export { checkInAlliance, StrongholdPopup } from './popup/StrongholdPopup'
