import { Button } from "@/ui/Button";

type RefreshButtonProps = { query: { isFetching: boolean; refetch: () => unknown } };

/** Reads a panel's list anew, for those who wait for a change. */
export const RefreshButton = ({ query }: RefreshButtonProps) => (
  <Button
    small
    variant="secondary"
    icon="arrow.triangle.2.circlepath"
    label="Refresh"
    busy={query.isFetching}
    onPress={() => void query.refetch()}
  />
);
