/*
 * Shows the choice of a province through the service, looked up when called.
 */
import { service } from '@/framework/service'

export default {
  'Choose a province': () => service('worldAreas').ShowView(),
}
