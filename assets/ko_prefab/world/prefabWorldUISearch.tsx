/*
 * Builds the dialog for jumping to a place on the map by server number and coordinates.
 * WorldMapSearchComponent holds the three inputs, hears when editing of each one ends, and handles
 * the go button.
 */
import { Dialog, GoButton, Input, Name, Value } from '#/assets/kit'
import { EditBox, on, prefab, ref } from '@/engine'
import { WorldMapSearchComponent } from '@/features/world/search/WorldMapSearchComponent'

export default prefab(() => {
  // `x` and `y` here are input boxes, while the x and y props on the elements below are positions.
  const [server, x, y] = [ref(EditBox), ref(EditBox), ref(EditBox)]
  // Shared by all three inputs, so they keep the same limits and width.
  const field = { numeric: true, most: 6, width: 160 }
  return (
    <Dialog name="WorldUISearch" title="102119" icon="compass" width={540} height={480}>
      <WorldMapSearchComponent server={server} x={x} y={y} />
      <Name text="102727" y={156} />
      <Input
        name="serverEditBox"
        ref={server}
        {...field}
        y={106}
        onEnd={on(WorldMapSearchComponent, 'serverEditBoxChange')}
      />
      <Name text="102728" y={36} />
      <Value text="world_x" width={30} x={-206} y={-16} />
      <Input
        name="xEditBox"
        ref={x}
        {...field}
        x={-104}
        y={-16}
        onEnd={on(WorldMapSearchComponent, 'xEditBoxChange')}
      />
      <Value text="world_y" width={30} x={24} y={-16} />
      <Input
        name="yEditBox"
        ref={y}
        {...field}
        x={126}
        y={-16}
        onEnd={on(WorldMapSearchComponent, 'yEditBoxChange')}
      />
      <GoButton name="go" size="l" bottom={32} onClick={on(WorldMapSearchComponent, 'onBtnClickGo')} />
    </Dialog>
  )
})
