import { Component, type ReactNode } from 'react'
import { StateView } from '../control/StateView'

/** Keeps a fault in one part of a page from taking the rest of the app with it. */
export class Boundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children
    return (
      <StateView
        kind="failed"
        text="页面出了点问题"
        action="重试"
        onAction={() => this.setState({ hasFailed: false })}
      />
    )
  }
}
