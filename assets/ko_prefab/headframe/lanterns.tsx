/*
 * Shows a worn head frame that swings gently for as long as it is loaded.
 */
import { WornFrame } from '#/assets/kit/playerHead'
import { Animation, AnimationClip, Node, prefab } from '@/engine'

/**
 * The last angle equals the first, so the loop restarts without a jump.
 */
const sway = () => new AnimationClip('sway', { '': { angle: { 0: -2, 0.9: 2, 1.8: -2 } } }, { loop: true })

export default prefab(() => (
  <Node name="lanterns">
    <Animation defaultClip={sway()} playOnLoad={true} />
    <WornFrame of="image/newUserInfo/headframe_lanterns" />
  </Node>
))
