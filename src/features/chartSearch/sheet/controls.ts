import type { ChartSearchFilter } from "@/api/records/chartSearch";
import type { Options } from "../queries";

/** What every section of the filter gets. */
export type ControlProps = {
  filter: ChartSearchFilter;
  options: Options;
  patch: (change: Partial<ChartSearchFilter>) => void;
  /** The keyboard's search key in a field for a name. */
  onSubmit: () => void;
};
