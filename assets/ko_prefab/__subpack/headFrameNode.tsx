import { Box } from '#/assets/kit'
import { WardrobePage } from '#/assets/kit/looks/page'
import { PlayerHead } from '#/assets/kit/playerHead'
import { type Node, prefab, ref } from '@/engine'
import { headFrames } from '@/features/looks/model/wardrobes'
import { FramePicture } from '@/features/looks/pictures/LookPicture'
import { Avatar } from '@/ui/widgets/Avatar'

function FramedHead({ width }: { width: number }): Node {
  const head = ref(Avatar)
  return (
    <Box name="framed">
      <FramePicture head={head} />
      <PlayerHead ref={head} width={width} />
    </Box>
  )
}

export default prefab(() => (
  <WardrobePage
    name="headFrameNode"
    wardrobe={headFrames}
    preview={<FramedHead width={160} />}
    thumbnail={<FramedHead width={64} />}
  />
))
