// What the throne shares with the world sites.
export { ShowThroneView } from './garrison/openGarrison'
export { StrongholdPopup } from './popup/StrongholdPopup'
export { checkInAlliance } from './siteMarch'
