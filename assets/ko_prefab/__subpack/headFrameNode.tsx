import { Picture } from '#/assets/kit'
import { WardrobePage } from '#/assets/kit/looks/page'
import { WornFrame } from '#/assets/kit/playerHead'
import { Node, prefab, ref, Sprite } from '@/engine'
import { headFrames } from '@/features/looks/model/wardrobes'
import { FramePicture, FramePreview } from '@/features/looks/pictures/LookPicture'

function Frame(): Node {
  const icon = ref(Sprite)
  return (
    <Node name="frame">
      <FramePicture icon={icon} />
      <Picture name="icon" ref={icon} of="image/newUserInfo/headframe_none" width={82} height={82} />
    </Node>
  )
}

function LargeFrame(): Node {
  const icon = ref(Sprite)
  return (
    <Node name="frame" scale={1.7}>
      <FramePreview icon={icon} />
      <WornFrame ref={icon} />
    </Node>
  )
}

export default prefab(() => (
  <WardrobePage name="headFrameNode" wardrobe={headFrames} preview={<LargeFrame />} thumbnail={<Frame />} />
))
