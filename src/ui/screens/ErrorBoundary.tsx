import { Component, type PropsWithChildren, type ReactNode } from 'react';

type Props = PropsWithChildren<{
  /** Stands in place of what could not be drawn; `retry` draws that again. */
  instead: (retry: () => void) => ReactNode;
}>;

/** Catches what components throw while they are drawn, and shows something else in their place. React writes the error to the log. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  retry = () => this.setState({ failed: false });

  override render() {
    return this.state.failed ? this.props.instead(this.retry) : this.props.children;
  }
}
