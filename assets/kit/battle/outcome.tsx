import { Animation, AnimationClip, backOut, type Node } from '@/engine'
import { Picture, Title } from '..'

const drop = new AnimationClip('drop', {
  '': { scale: { 0: 2, 0.35: [1, backOut] }, opacity: { 0: 0, 0.12: 255 } },
})

/** The banner that comes down on the field when a battle is over. */
export const OutcomeBanner = ({ of, y }: { of: 'victory' | 'defeat'; y: number }): Node => (
  <Picture name="banner" of={`kit/${of}`} y={y}>
    <Animation defaultClip={drop} playOnLoad={true} />
    <Title text={`battle_${of}`} size={54} width={370} y={-16} color={of === 'victory' ? 'news' : 'white'} />
  </Picture>
)
