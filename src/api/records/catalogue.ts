/** A chart in the plain list of all charts. */
export type CatalogueChart = {
  id: number;
  title?: string | null;
  artist?: string | null;
  mode?: string | null;
  level?: number | null;
  jacket_url?: string | null;
};
