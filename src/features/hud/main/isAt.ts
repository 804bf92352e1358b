/*
 * Compares current scene names; without a SceneManager instance, the answer is false.
 */
import { SceneManager, type SceneName } from '@/boot/scenes'

export const isAt = (scene: SceneName): boolean => SceneManager.Instance()?.CurSceneName === scene
