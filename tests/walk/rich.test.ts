/*
 * Registers the single-tap walk for the rich player alone.
 */
import { walkTest } from './walkTest'

walkTest('rich')
