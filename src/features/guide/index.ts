export { GuideData } from './GuideData'
export { reportGuide } from './report'
export { CameraTarget, SceneEffect, SceneKind, type SceneOfLine, type StoryScene } from './story/scenes'
