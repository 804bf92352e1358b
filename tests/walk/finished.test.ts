/*
 * Registers the single-tap walk for the finished player alone.
 */
import { walkTest } from './walkTest'

walkTest('finished')
