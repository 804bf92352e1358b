import { type Activity, everybody } from './Activity'

export const EXCHANGE: Activity = {
  id: 30,
  showUiType: 'ActivityExchange',
  priority: 60,
  look: 'exchange',
  name: 'convert_name',
  desc: 'convert_desc',
  isFor: everybody,
  record: { type: 6 },
  trades: [1, 2, 3, 4, 5],
}
