import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { OptionalQuestion } from '@/data/player/Consents'
import { CONFIRM } from './Questions'

interface Wording {
  /** The text ids of the title and of the button that agrees. */
  title?: string
  sure?: string
  /** Offers a button that refuses. */
  cancel?: () => void
}

/** Runs `agree` once the player agrees, or at once if he has ticked that he doesn't want to be asked again. */
export function askUnlessSilenced(
  question: OptionalQuestion,
  content: string,
  owner: object,
  agree: () => void,
  { title = '100114', sure, cancel }: Wording = {},
): void {
  const { UserData } = DATA
  if (UserData.isSilenced(question)) return agree()
  const agreed = (isMarked: boolean) => {
    if (isMarked) UserData.silence(question)
    agree()
  }
  CONFIRM.ask({
    content,
    title: LOCAL.getText(title),
    delegate: owner,
    sureCallBack: agreed,
    cancelCallBack: cancel,
    btnSureString: sure && LOCAL.getText(sure),
    showMark: true,
  })
}
