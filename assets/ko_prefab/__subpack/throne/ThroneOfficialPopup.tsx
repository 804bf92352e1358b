/*
 * Shows the king on a banner and the other officials in two grids, honours above burdens. Both
 * grids start empty; ThroneOfficialPopup gets them along with one cell prefab that serves both. A
 * click on a cell goes to that cell's own ThroneOfficialCellComponent, not to the popup.
 */
import { Dialog, Grid, List, Name, Picture, Ribbon, Value } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { OfficialBanner, officialParts } from '#/assets/kit/throne/officials'
import { Button, Node, on, prefab, ref } from '@/engine'
import { OfficialFace } from '@/features/throne/officials/OfficialFace'
import { ThroneOfficialCellComponent } from '@/features/throne/officials/ThroneOfficialCellComponent'
import { ThroneOfficialPopup } from '@/features/throne/officials/ThroneOfficialPopup'

/**
 * Three cells fit in a grid row: 3 * 166 + 2 * 10 = 518 of the grid's 520. A wider cell or gap
 * would leave room for two.
 */
const cell = prefab(() => {
  // Created inside the builder so that the cell has its own refs. The whole set goes to the
  // component, and the elements below fill it key by key.
  const parts = officialParts()
  return (
    <Picture of="kit/row" width={166} height={170}>
      <ThroneOfficialCellComponent {...parts} />
      <Button clickEvents={[on(ThroneOfficialCellComponent, 'onClick')]} pressedScale={0.96} />
      <Name ref={parts.officialName} size={22} smallest={15} width={150} y={61} />
      <PlayerHead ref={parts.playerIcon} width={84} x={-20} y={2} />
      <Picture ref={parts.officialIcon} width={62} height={62} x={40} y={-10} />
      <Value ref={parts.playerName} size={21} width={150} y={-56} />
    </Picture>
  )
})

export default prefab(() => {
  const [king, honours, burdens] = [ref(OfficialFace), ref(Node), ref(Node)]
  return (
    <Dialog
      name="ThroneOfficialPopup"
      title="kingdom_017"
      icon="medal"
      color="violet"
      width={596}
      height={960}
    >
      <ThroneOfficialPopup king={king} honours={honours} burdens={burdens} cellPrefab={cell} />
      <OfficialBanner face={king} top={18} />
      <List width={530} top={166} bottom={10}>
        <Ribbon text="kingdom_honours" color="violet" width={300} />
        <Grid ref={honours} name="honours" width={520} gap={10} />
        <Ribbon text="kingdom_burdens" color="blue" width={300} />
        <Grid ref={burdens} name="burdens" width={520} gap={10} />
      </List>
    </Dialog>
  )
})
