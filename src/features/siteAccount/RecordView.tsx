import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { isRefusal } from "@/api/client";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { QueryView, useLoadError } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { Loading } from "./Loading";

type RecordViewProps<T> = {
  query: UseQueryResult<T>;
  errorText: string;
  /** What the service does at the first time, which takes a while. */
  loading: string;
  children: (record: T) => ReactNode;
};

/** A tab's record. Without a linked account, or with an old password, the service refuses it and says so. */
export function RecordView<T>({ query, errorText, loading, children }: RecordViewProps<T>) {
  const error = useLoadError(query);
  return (
    <>
      <QueryView
        query={query}
        errorText={errorText}
        quietRefresh
        loading={<Loading label={`First time here — signing in to PIUGAME and ${loading}…`} />}
      >
        {children}
      </QueryView>
      {query.data === undefined && isRefusal(error) && (
        <Column gap="m" align="center" style={{ paddingHorizontal: space.xl }}>
          <Txt kind="small" color="textMuted" align="center">
            You link your PIUGame account in My Account.
          </Txt>
          <Button
            small
            role="link"
            label="Open My Account"
            onPress={() => openPath(links.account())}
          />
        </Column>
      )}
    </>
  );
}
