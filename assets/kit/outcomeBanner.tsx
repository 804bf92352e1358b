import { Animation, AnimationClip, backOut, Node, prefab } from '@/engine'
import { Ribbon } from './marks'

/** Pops up, stays for two seconds and fades. */
const announce = new AnimationClip('announce', {
  '': { scale: { 0: 0.4, 0.25: [1, backOut] }, opacity: { 0: 0, 0.1: 255, 2.2: 255, 2.6: 0 } },
})

/** Tells over any scene how a march's fight has ended. `text` is a text id. */
export const outcomeBanner = (text: string, color: 'red' | 'blue') =>
  prefab(() => (
    <Node name="outcome">
      <Animation defaultClip={announce} playOnLoad={true} />
      <Ribbon text={text} color={color} brass={true} width={320} />
    </Node>
  ))
