export * from './describePanels'
export * from './UIDataInfo'
