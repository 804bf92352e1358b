/*
 * Shows the growth fund list from the kit, with nothing added.
 */
import { FundList } from '#/assets/kit/growthFund'
import { prefab } from '@/engine'

export default prefab(() => <FundList />)
