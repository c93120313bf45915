import { Component, Fragment, type ReactNode } from 'react'
import { StateView } from '../control/StateView'

interface BoundaryProps {
  children: ReactNode
  /** Drawn around the message. */
  Frame?: (props: { children: ReactNode }) => ReactNode
}

/** Keeps a fault in one part of a page from taking the rest of the app with it. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override render() {
    const { children, Frame = Fragment } = this.props
    if (!this.state.hasFailed) return children
    return (
      <Frame>
        <StateView
          kind="failed"
          text="页面出了点问题"
          action="重试"
          onAction={() => this.setState({ hasFailed: false })}
        />
      </Frame>
    )
  }
}
