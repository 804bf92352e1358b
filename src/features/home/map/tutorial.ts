/*
 * Hands out the tutorial service, looked up anew at each call.
 */
import { service } from '@/framework/service'

export const tutorial = () => service('tutorial')
