/*
 * Turns the address of the page into one of two forms: the place itself, or one of its machines.
 * The route's values are checked first, then whether the user is an administrator, and only then
 * are the place and, for a machine, the catalog read. Until what a form needs is there, a loading
 * or error view stands in for it, so both forms begin with complete data.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { isSameId } from "@/api/address";
import { errorText } from "@/lib/errors";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { EmptyState, ExplainedError, LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { worldMaxCatalogQuery, worldMaxVenueQuery } from "../queries";
import { MachineEditor } from "./MachineEditor";
import { PlaceEditor } from "./PlaceEditor";

type Params = {
  id?: string;
  /** A machine's id, or "new". Without it, the place itself is edited. */
  installation?: string;
};

/** For administrators, who correct the venues of the world map and their machines. */
export function WorldMaxEditor() {
  const { id = "", installation } = useLocalSearchParams<Params>();
  const { user } = useAuth();
  // Whole numbers from 1, without leading zeros: "12" passes, while "0", "012" and the empty
  // default don't. The way back leads to the place only for an id that passes.
  const isId = /^[1-9]\d*$/.test(id);
  // Loaded is mounted for administrators alone, so nobody else starts its queries from here. Its
  // key joins both values of the route: another place or machine mounts a new form, and nothing
  // typed for the last one is carried over.
  return (
    <Screen
      backTo={isId ? links.venue(id) : links.worldMax()}
      backTitle={isId ? "Back to place" : "Back to World Max"}
    >
      {!isAdmin(user) ? (
        <EmptyState
          icon="lock.fill"
          title="Admin access required"
          body="Only administrators can edit places and machines. Sign in with an admin account to continue."
        />
      ) : isId ? (
        <Loaded key={`${id} ${installation}`} id={id} installation={installation} />
      ) : (
        <Unavailable text="This place could not be found. Return to World Max and open the place again." />
      )}
    </Screen>
  );
}

const Unavailable = ({ text }: { text: string }) => (
  <EmptyState icon="info.circle" title="Editor unavailable" body={text} />
);

function Loaded({ id, installation }: { id: string; installation: string | undefined }) {
  const venue = usePageQuery(worldMaxVenueQuery(id));
  // Hooks can't be called conditionally, so the query is switched off instead when the place
  // itself is edited. "new" switches it on as well.
  const catalog = usePageQuery({ ...worldMaxCatalogQuery, enabled: !!installation });
  const detail = venue.data;
  // What counts is whether there is data, not whether there is an error: a form with data stays
  // when the query reports an error beside it.
  if (!detail) {
    return <Waiting query={venue} text="This place could not be loaded. Please try again." />;
  }
  if (!installation) return <PlaceEditor venueId={id} detail={detail} />;
  if (!catalog.data) {
    return (
      <Waiting
        plainError
        query={catalog}
        text="The machine catalog could not be loaded. Please try again."
      />
    );
  }
  // "new" matches no machine and goes on with undefined, which stands for a machine to be added.
  // Any other id without a match ends below.
  const machine = detail.installations?.find((each) => isSameId(each.id, installation));
  if (!machine && installation !== "new") {
    return (
      <Unavailable text="This machine does not belong to this place or is no longer available. Return to the place and choose a machine." />
    );
  }
  return (
    <MachineEditor venueId={id} detail={detail} catalog={catalog.data} installation={machine} />
  );
}

type WaitingProps = {
  query: UseQueryResult;
  text: string;
  /** Names what is missing, whatever the reason is. */
  plainError?: boolean;
};

/**
 * No error means still loading. With plainError the given text is shown as it is; otherwise it is
 * handed to errorText along with the error.
 */
function Waiting({ query, text, plainError }: WaitingProps) {
  const error = useLoadError(query);
  const retry = useRetry(query);
  return error ? (
    <ExplainedError
      title="Editor unavailable"
      error={plainError ? text : errorText(error, text)}
      onRetry={retry}
      busy={query.isFetching}
    />
  ) : (
    <LoadingState label="Loading editor…" />
  );
}
