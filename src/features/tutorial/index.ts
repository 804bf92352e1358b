export * from './progress/places'
export { CameraTarget, SceneEffect, SceneKind, type SceneOfLine, type StoryScene } from './progress/scenes'
export { reportTutorial } from './report'
export { isCovered } from './sight'
