export { DEFAULT_HEAD, fixIconUrl, GetIconURL } from './headPictures'
export { PlayerInfoTool, type TPlayerInfo } from './PlayerInfoTool'
export { assetPath, loadPicture, wantPicture } from './pictures'
export { UpdatePrefabNode, UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from './UpdateSpriteFrame'
