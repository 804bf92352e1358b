/*
 * Registers the welcome popups under the name typed in the contract.
 */
import { provide } from '@/framework/service'
import { welcomePopups } from './welcomePopups'

provide('welcomePopups', () => welcomePopups)
