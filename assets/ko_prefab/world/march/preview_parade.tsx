/*
 * Shows the march preview in the parade look, nothing more.
 */
import { MarchPreview } from '#/assets/kit/cosmetics/march'
import { prefab } from '@/engine'

export default prefab(() => <MarchPreview look="parade" />)
