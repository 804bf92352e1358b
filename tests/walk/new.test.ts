/*
 * Registers the single-tap walk for the new player alone.
 */
import { walkTest } from './walkTest'

walkTest('new')
