import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { QueryView } from "@/ui/QueryView";
import { Loading } from "./Loading";

type RecordViewProps<T> = {
  query: UseQueryResult<T>;
  errorText: string;
  /** What the service does at the first time, which takes a while. */
  loading: string;
  children: (record: T) => ReactNode;
};

/** A tab's record. Without a linked account, or with an old password, the service refuses it and says so. */
export const RecordView = <T,>({ loading, ...view }: RecordViewProps<T>) => (
  <QueryView
    {...view}
    quietRefresh
    loading={<Loading label={`First time here — signing in to PIUGAME and ${loading}…`} />}
  />
);
