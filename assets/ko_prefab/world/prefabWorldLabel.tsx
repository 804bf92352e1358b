import { Picture } from '#/assets/kit'
import { Plate } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { NameLabel } from '@/features/world/tiles/NameLabel'

export default prefab(() => {
  const [name, pill, nameplate] = [ref(Label), ref(Sprite), ref(Sprite)]
  return (
    <Node name="prefabWorldLabel">
      <NameLabel nameLabel={name} pill={pill} nameSprite={nameplate} />
      <Picture name="nameSprite" ref={nameplate} active={false} />
      <Plate name="nameLabel" ref={pill} textRef={name} />
    </Node>
  )
})
