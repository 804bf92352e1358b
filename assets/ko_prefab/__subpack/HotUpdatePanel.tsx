/*
 * Shows the progress of an update: a bar with a caption and a number for bytes, a second such
 * group for files, and a retry button that calls OnRetryClick. HotUpdatePanel gets the bars,
 * numbers and button by ref.
 */
import { Progress } from '#/assets/kit/amounts'
import {
  Button,
  Label,
  Node,
  on,
  ProgressBar,
  picture,
  prefab,
  ref,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'
import { HotUpdatePanel } from '@/features/hotUpdate/HotUpdatePanel'

/**
 * Label is a component, so it needs a node to carry its position. Without a label ref the text is
 * fixed, as with the captions.
 */
const Words = ({
  text,
  x = 0,
  y,
  label,
}: {
  text: string
  x?: number
  y: number
  label?: AnyLabel
}): Node => (
  <Node x={x} y={y}>
    <Label ref={label} text={text} fontSize={28} />
  </Node>
)

/**
 * Takes the type from ref itself without calling it, so it follows any change there.
 */
type AnyLabel = ReturnType<typeof ref<Label>>

/** Over the first scene. Its texts stand here as they are: no language is loaded yet. */
export default prefab(() => {
  const [fileBar, byteBar] = [ref(ProgressBar), ref(ProgressBar)]
  const [files, bytes, retry] = [ref(Label), ref(Label), ref(Node)]
  // The files group has the same positions as the byte row and starts switched off; shown together
  // unmoved, they would overlap.
  return (
    <Node name="HotUpdatePanel" width={560} height={250}>
      <Widget left={40} bottom={60} />
      <Sprite spriteFrame={picture('title/panel')} type={SpriteType.Sliced} />
      <HotUpdatePanel
        fileProgress={fileBar}
        fileLabel={files}
        byteProgress={byteBar}
        byteLabel={bytes}
        retryBtn={retry}
      />
      <Node name="files" active={false}>
        <Words text="File" x={-150} y={70} />
        <Words text="/" x={190} y={70} label={files} />
        <Progress ref={fileBar} width={470} y={26} />
      </Node>
      <Words text="updating..." x={-150} y={70} />
      <Words text="50 %" x={190} y={70} label={bytes} />
      <Progress ref={byteBar} width={470} y={26} />
      <Node ref={retry} name="retry" y={-52} width={210} height={74}>
        <Sprite spriteFrame={picture('title/button')} type={SpriteType.Sliced} />
        <Button clickEvents={[on(HotUpdatePanel, 'OnRetryClick')]} />
        <Words text="重试更新" y={5} />
      </Node>
    </Node>
  )
})
