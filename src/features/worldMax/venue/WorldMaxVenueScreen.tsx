/*
 * Loads the venue named in the route and shows it in three tabs. Until there is data, the outer
 * component shows a loading state, or an error with a retry and a way back; after that, `Venue`
 * takes over. `Venue` owns the chosen tab and the photo picking, and hands `detail` down to the
 * tabs. The hero, the verification card and the administrators' buttons are passed to `Screen`
 * apart from the tab content, so they do not change with the tab.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { useState } from "react";
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { usePicking } from "@/kit/photos/usePicking";
import { errorText } from "@/lib/errors";
import { isAdmin } from "@/shell/access";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { RefreshFailure, useLoadError, useRetry } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { ExplainedError, LoadingState } from "@/ui/states";
import { usePageItem } from "@/ui/usePageQuery";
import { worldMaxVenueQuery } from "../queries";
import { Discussion } from "./Discussion";
import { Overview } from "./Overview";
import { Photos } from "./Photos";
import { useIsSending } from "./queries";
import { VenueHero } from "./VenueHero";
import { Verification } from "./Verification";

const leave = () => goBack(links.worldMax());

/** One arcade of the world map. */
export function WorldMaxVenueScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const venue = usePageItem(worldMaxVenueQuery(id));
  const error = useLoadError(venue);
  const retry = useRetry(venue);
  // Data is tested before the error, so a failed refresh leaves a venue that is already loaded on
  // screen. The key remounts `Venue` for another id, which starts again at the overview with fresh
  // picking state.
  if (venue.data) return <Venue key={id} id={id} detail={venue.data} query={venue} />;
  return (
    <Screen backTo={links.worldMax()}>
      {error ? (
        <Column align="center">
          <ExplainedError
            title="Place unavailable"
            error={errorText(error, "This venue may have been removed.")}
            onRetry={retry}
            busy={venue.isFetching}
          />
          <Button variant="text" label="Back to World Max" onPress={leave} />
        </Column>
      ) : (
        <LoadingState />
      )}
    </Screen>
  );
}

type VenueProps = {
  id: string;
  detail: WorldMaxVenueDetail;
  /**
   * Passed on whole, since both the screen's refresh and the failure line work on the query
   * itself.
   */
  query: UseQueryResult<WorldMaxVenueDetail>;
};

type Tab = "overview" | "photos" | "discussion";

function Venue({ id, detail, query }: VenueProps) {
  const { user } = useAuth();
  const isSending = useIsSending(id);
  const [tab, setTab] = useState<Tab>("overview");
  /** Here, as the phone goes on reading a photo while another tab is open. */
  const picking = usePicking();
  const { photos = [], comments = [] } = detail;
  // Without an argument this opens the place itself, with "new" a blank machine, and with an id
  // that machine. The buttons wrap it in arrows so that nothing `Button` may pass to `onPress`
  // ends up as `installation`.
  const edit = (installation?: string) => openPath(links.editVenue({ id, installation }));
  const mayEdit = isAdmin(user);
  const above = (
    <>
      <VenueHero detail={detail} onBack={leave} />
      <Verification id={id} summary={detail.verification_summary} />
      {mayEdit && (
        <Row gap="s">
          <Button
            fill
            variant="outline"
            icon="pencil"
            role="link"
            label="Edit place"
            onPress={() => edit()}
          />
          <Button
            fill
            variant="outline"
            icon="plus"
            role="link"
            label="Add machine"
            onPress={() => edit("new")}
          />
        </Row>
      )}
    </>
  );
  // The no-break space keeps the number on the same line as its dot, as in "Photos · 3". The
  // discussion number counts top-level comments, not the replies inside them.
  const bar = (
    <Segments<Tab>
      look="underline"
      options={[
        { value: "overview", label: "Overview" },
        { value: "photos", label: `Photos ·\u00a0${photos.length}` },
        { value: "discussion", label: `Discussion ·\u00a0${comments.length}` },
      ]}
      value={tab}
      onChange={setTab}
    />
  );
  // The key gives each tab a new `QuietBoundary`, so a failure in one does not carry over to the
  // next. It also remounts the content, and state kept inside a tab is lost on a change; whatever
  // must survive belongs in `Venue`. `onAdded` selects the photos tab. `Overview` gets `edit` only
  // for administrators, which is what makes its edit buttons appear.
  return (
    <Screen top="clear" refresh={[query]} tabs={{ chosen: tab, above, bar, isLined: true }}>
      {/* What was sent shows only with the next read. */}
      {isSending && <RefreshFailure query={query} errorText="Could not refresh this place." />}
      <QuietBoundary key={tab}>
        {tab === "overview" && (
          <Overview detail={detail} onEditMachine={mayEdit ? edit : undefined} />
        )}
        {tab === "photos" && (
          <Photos {...{ id, photos, picking }} onAdded={() => setTab("photos")} />
        )}
        {tab === "discussion" && <Discussion id={id} comments={comments} />}
      </QuietBoundary>
    </Screen>
  );
}
