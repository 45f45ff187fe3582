import { Component, type ReactNode } from "react";

type FailureBoundaryProps = {
  children: ReactNode;
  /** Stands in place of the content; `retry` draws it anew. */
  fallback: (retry: () => void) => ReactNode;
};

/** For whole pages and sheets, which can't just be left out like a row: what can't be drawn says so. */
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
