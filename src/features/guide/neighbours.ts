declare module '@/framework/service' {
  interface Services {
    /** The opening story. Some of its scenes are dialogs: it hears of every line that shows, and of every tap on one. */
    story: {
      setNewGuideSubStepByDialogId(dialogId: number): void
      checkWillNextNewGuideStep(dialogId: number): void
    }
    /** The main screen points at its own buttons. */
    mainHints: { playBuildBtnGuideAni(): void }
  }
}

export {}
