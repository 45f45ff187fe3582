import { Component, type ReactNode } from "react";

type FailureBoundaryProps = {
  children: ReactNode;
  /** Rendered in place of the content; `retry` renders the content again. */
  fallback: (retry: () => void) => ReactNode;
};

/** For whole pages and sheets, which can't just be left out like a row when they fail to render. */
export class FailureBoundary extends Component<FailureBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return this.props.fallback(() => this.setState({ failed: false }));
  }
}
