/*
 * Builds a sample dialog that shows how a table view is wired: TableViewTemplateComponent gets the
 * scroll view, its content node and a row to use as template. The minus and plus buttons call its
 * deleteData and addData.
 */
import { Dialog, List, Picture, SignButton, Value } from '#/assets/kit'
import { Label, Node, on, prefab, ref, ScrollView } from '@/engine'
import { TableViewTemplateCellComponent } from '@/ui/samples/TableViewTemplateCellComponent'
import { TableViewTemplateComponent } from '@/ui/samples/TableViewTemplateComponent'

export default prefab(() => {
  const list = ref(ScrollView)
  // row is the template. It stands outside the list and starts inactive, so it is not seen as an
  // entry itself.
  const [rows, row] = [ref(Node), ref(Node)]
  // Belongs to the cell component on the row and not to the table, so it has to stay inside the
  // row.
  const index = ref(Label)
  return (
    <Dialog name="prefabTableViewTemplate" title="Table view" width={616} height={800}>
      <TableViewTemplateComponent scrollview={list} content={rows} itemPrefabNode={row} />
      <List ref={list} contentRef={rows} laidOut={false} top={32} bottom={100} width={560} />
      <Picture ref={row} of="kit/row" active={false} width={550} height={112}>
        <TableViewTemplateCellComponent index={index} />
        <Value ref={index} size={36} />
      </Picture>
      <SignButton
        sign="minus"
        name="delDataNode"
        x={-60}
        bottom={20}
        onClick={on(TableViewTemplateComponent, 'deleteData')}
      />
      <SignButton
        sign="plus"
        name="addDataNode"
        x={60}
        bottom={20}
        onClick={on(TableViewTemplateComponent, 'addData')}
      />
    </Dialog>
  )
})
