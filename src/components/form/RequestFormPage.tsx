import type { ReactNode } from 'react'
import {
  composeControl,
  setEventWithLabel,
  toast,
  ViewComponent,
  type Id,
  type Namespace,
  type Rule,
  type StateOf,
  type TrackingEvent,
} from '@/corekit'
import { confirmLeave, withdrawQuestion } from './confirmLeave'
import { FormNavBar } from './FormNavBar'
import { isValid } from './isValid'
import { SubmitBar } from './SubmitBar'

/** A value, its name in messages, and what must hold for it. */
export type Check = [value: unknown, name: string, ...rules: Rule[]]

/**
 * The frame of the forms in which somebody asks the park for something: a bar that asks before unsaved input is left,
 * checks, one submission, files bound once the record exists, a toast, and back. A form brings its texts, its rows, a
 * table of rules and its way to send. Its model keeps the values, and `isEdit` once there are some.
 */
export abstract class RequestFormPage<N extends Namespace, Others extends Namespace = never> extends ViewComponent.Base<
  N,
  Others
> {
  /** Said when the request has been sent, for so many seconds. */
  sentText = '提交成功，请至个人中心关注处理进度'
  sentSeconds = 3
  sentEvent?: TrackingEvent
  /** Of the button. */
  submitText?: string
  private isSent = false

  /** Where the person's own requests of this kind stand, for the bar. */
  ownRequests(): { path: string; title?: string } | undefined {
    return undefined
  }

  /** In the order of the messages. */
  abstract rules(): Check[]

  /** Has the model create the record; `callback` gets its id. */
  abstract send(callback: (id: Id) => void): PromiseLike<void>

  /** Takes over what the person has changed. */
  change(data: Partial<StateOf<N>>): void {
    this.input({ ...data, isEdit: true })
  }

  /** A list to choose from opens: that counts as a change, and what couldn't be read before is asked for again. */
  protected openChoice(): void {
    this.change({})
    if (this.failureText) this.retry()
  }

  override field<Key extends keyof StateOf<N>>(key: Key) {
    const { value } = super.field(key)
    return {
      value,
      onChange: (value: StateOf<N>[Key]) => this.change({ [key]: value } as unknown as Partial<StateOf<N>>),
    }
  }

  submit(): PromiseLike<void> | void {
    // Days may have passed since it was drawn, and people see what is checked.
    this.forceUpdate()
    if (this.attachIsLost()) return
    if (!isValid(...this.rules().map(([value, name, ...rules]) => composeControl(value, name, ...rules)))) return
    return this.send(id => {
      this.isSent = true
      withdrawQuestion()
      void this.saveAttach(id)
      toast.success(this.sentText, this.sentSeconds, () => this.goBack())
      if (this.sentEvent) setEventWithLabel(this.sentEvent)
    })
  }

  private get isEdit(): boolean {
    const { isEdit = false } = this.props.state as { isEdit?: boolean }
    return isEdit && !this.isSent
  }

  override onBackKey() {
    return this.isEdit ? () => confirmLeave(true, () => this.goBack()) : undefined
  }

  override renderHeader(): ReactNode {
    const { path, title } = this.ownRequests() ?? {}
    return (
      <FormNavBar
        title={this.renderHeaderContent()}
        isEdit={this.isEdit}
        path={path}
        rightTitle={title}
        goBack={() => this.goBack()}
        goTo={path => this.goTo(path)}
      />
    )
  }

  override renderFooter(): ReactNode {
    return <SubmitBar text={this.submitText} submit={() => this.submit()} />
  }
}
