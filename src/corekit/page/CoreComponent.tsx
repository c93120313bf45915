import { Component } from 'react'

/** Base of plain components whose class names share a beginning. */
export abstract class CoreComponentBase<Props = object, State = object> extends Component<Props, State> {
  abstract classPrefix: string

  /** "name" becomes "<prefix>-name"; without a name it is the prefix. */
  protected cls(name = ''): string {
    return name ? `${this.classPrefix}-${name}` : this.classPrefix
  }
}
