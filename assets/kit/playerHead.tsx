import { type Node, ref, Sprite } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'
import type { Holding, Place } from './Box'
import type { Handler } from './buttons'
import { Head } from './cells'
import { Picture } from './pictures'

/** A head frame, in the size that fits over a `Head`. */
export const WornFrame = (place: Place & { of?: `${string}/${string}` }): Node => (
  <Picture name="headFrame" {...place} width={112} height={112} />
)

/** Any player's head in its frame. `ref(Avatar)` refers to it: `head.show(profile.getDisplayAvatarUrl(), profile.headFrame)`. */
export function PlayerHead({ children, ...head }: Holding & { onClick?: Handler }): Node {
  const [sprite, frame] = [ref(Sprite), ref(Sprite)]
  return (
    <Head {...head} pictureRef={sprite}>
      <Avatar sprite={sprite} frame={frame} />
      <WornFrame ref={frame} />
      {children}
    </Head>
  )
}
