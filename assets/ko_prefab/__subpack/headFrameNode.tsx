/*
 * Builds the wardrobe page for head frames. The thumbnail shows the bare frame picture, while the
 * large preview shows the frame on a player head.
 */
import { Picture } from '#/assets/kit'
import { WardrobePage } from '#/assets/kit/looks/page'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Node, prefab, ref, Sprite } from '@/engine'
import { headFrames } from '@/features/looks/model/wardrobes'
import { FramePicture, FramePreview } from '@/features/looks/pictures/LookPicture'
import { Avatar } from '@/ui/widgets/Avatar'

function Frame(): Node {
  const icon = ref(Sprite)
  // Starts with the empty frame picture and a fixed size of 82 by 82 until FramePicture uses the
  // sprite.
  return (
    <Node name="frame">
      <FramePicture icon={icon} />
      <Picture name="icon" ref={icon} of="image/newUserInfo/headframe_none" width={82} height={82} />
    </Node>
  )
}

function LargeFrame(): Node {
  // This ref is an Avatar, unlike the sprite in Frame, because FramePreview works on the whole
  // head.
  const head = ref(Avatar)
  return (
    <Node name="frame">
      <FramePreview head={head} />
      <PlayerHead ref={head} scale={1.6} />
    </Node>
  )
}

export default prefab(() => (
  <WardrobePage name="headFrameNode" wardrobe={headFrames} preview={<LargeFrame />} thumbnail={<Frame />} />
))
