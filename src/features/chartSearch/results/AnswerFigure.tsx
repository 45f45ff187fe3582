/*
 * Draws the figure that figureOf finds for a row and subject, or nothing without one.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { FigureColumn } from "./FigureColumn";
import { figureOf } from "./figure";

export function AnswerFigure({ row, subject }: { row: ChartSearchRow; subject: string }) {
  const figure = figureOf(row, subject);
  return figure && <FigureColumn {...figure} />;
}
