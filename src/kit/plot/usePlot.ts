import { createContext, use } from "react";

/** The drawing's edges, and where values lie on it. */
export type PlotFrame = {
  left: number;
  right: number;
  top: number;
  bottom: number;
  x: (value: number) => number;
  y: (value: number) => number;
};

export const PlotContext = createContext<PlotFrame | null>(null);

/** For what is drawn into a `Plot`: lines, or shapes of its own. */
export function usePlot() {
  const frame = use(PlotContext);
  if (!frame) throw new Error("usePlot must be used within Plot");
  return frame;
}
