import { Component, type ReactNode } from "react";

/** Draws nothing in place of a row or block that can't be drawn: one odd record takes no page down. */
export class QuietBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
