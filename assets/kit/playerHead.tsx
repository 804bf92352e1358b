import { type Node, ref, Sprite } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'
import type { Holding } from './Box'
import type { Handler } from './buttons'
import { Head } from './cells'

/** Any player's head in its frame. `ref(Avatar)` refers to it: `head.show(profile.getDisplayAvatarUrl())`. */
export function PlayerHead({ children, ...head }: Holding & { onClick?: Handler }): Node {
  const sprite = ref(Sprite)
  return (
    <Head {...head} pictureRef={sprite}>
      <Avatar sprite={sprite} />
      {children}
    </Head>
  )
}
