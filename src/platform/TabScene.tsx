import type { ReactNode } from "react";

type TabSceneProps = {
  /** No page lies above the tabs. */
  isOpen: boolean;
  children: ReactNode;
};

/** A page of the tab bar. Phones take the covered ones out of the screen. */
export const TabScene = ({ children }: TabSceneProps) => children;
