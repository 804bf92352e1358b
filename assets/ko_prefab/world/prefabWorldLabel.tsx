/*
 * Builds the name label for a world tile, with a plate for the text and a separate name picture
 * that starts hidden.
 */
import { Picture } from '#/assets/kit'
import { Plate } from '#/assets/kit/world/things'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { NameLabel } from '@/features/world/tiles/NameLabel'
import { WorldObjBase } from '@/ui/labels/WorldObjBase'

export default prefab(() => {
  // `pill` and `display` both point at the plate, as sprite and as node; `nameplate` is the
  // separate picture.
  const [name, pill, nameplate, display] = [ref(Label), ref(Sprite), ref(Sprite), ref(Node)]
  return (
    <Node name="prefabWorldLabel">
      <WorldObjBase display={display} />
      <NameLabel nameLabel={name} pill={pill} nameSprite={nameplate} />
      <Picture name="nameSprite" ref={nameplate} active={false} />
      <Plate name="nameLabel" ref={[pill, display]} textRef={name} />
    </Node>
  )
})
