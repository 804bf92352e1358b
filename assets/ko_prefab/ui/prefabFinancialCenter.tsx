/*
 * Builds a dialog whose list holds a column for supply gifts and, after it, the poster of the
 * growth fund. FinancialCenterComponent gets both nodes and the total's label, and handles the
 * clicks.
 */
import { ClaimButton, Column, Dialog, List, TextButton } from '#/assets/kit'
import { FundPoster } from '#/assets/kit/growthFund'
import { Label, Node, on, prefab, ref } from '@/engine'
import { FinancialCenterComponent } from '@/features/growthFund/FinancialCenterComponent'

export default prefab(() => {
  // The supplies column has no children here; the component reaches it as supplyGiftNode.
  const [supplies, fund, total] = [ref(Node), ref(Node), ref(Label)]
  // Makes a new handler per call. Both poster buttons use it, so buyBtn leads to the same method
  // as detail.
  const openFund = () => on(FinancialCenterComponent, 'growthFundDetailBtnClick')
  return (
    <Dialog name="FinancialCenterPanel" title="106941" icon="coins" width={604} height={940}>
      <FinancialCenterComponent supplyGiftNode={supplies} growthFundNode={fund} allGoldNumLabel={total} />
      <List width={560} top={14} bottom={8} gap={14}>
        <Column name="supplyGiftNode" ref={supplies} />
        <FundPoster ref={fund} total={total}>
          <TextButton
            name="detail"
            text="102455"
            color="blue"
            size="s"
            width={150}
            right={16}
            bottom={78}
            onClick={openFund()}
          />
          <ClaimButton name="buyBtn" text="101125" width={170} right={10} bottom={6} onClick={openFund()} />
        </FundPoster>
      </List>
    </Dialog>
  )
})
