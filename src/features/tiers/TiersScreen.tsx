/*
 * Puts the tiers page together: a picker for mode and level, the grid, a settings sheet and a
 * button that shares the grid as a picture. The levels' meta goes into `useTierPlace`, the place
 * it gives into `useTierList`, and the loaded tiers with four of the settings into `sectionsOf`.
 * The resulting `sections` feed the grid, the empty state and the capture, so these agree on what
 * there is. The measured `width` is shared in the same way, as it sets the size of the cells on
 * the page and the size told to the capture.
 */
import { useMemo, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTierSettings } from "@/kit/chart/useTierSettings";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { PageScroll } from "@/ui/PageScroll";
import { useLoadError } from "@/ui/QueryView";
import { Rest } from "@/ui/Rest";
import { EmptyState, ErrorLine, ExplainedError, LoadingState } from "@/ui/states";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { cellSize } from "./grid/cells";
import { TierGrid } from "./grid/TierGrid";
import { TIER_MODES } from "./modes";
import { PickerCard } from "./PickerCard";
import { tiersMetaQuery } from "./queries";
import { passSummary, sectionsOf } from "./sections";
import { CaptureFooter } from "./share/CaptureFooter";
import { CaptureHeader } from "./share/CaptureHeader";
import { ShareButton } from "./share/ShareButton";
import { useTierCapture } from "./share/useTierCapture";
import { TierSettingsSheet } from "./TierSettingsSheet";
import { useTierList } from "./useTierList";
import { useTierPlace } from "./useTierPlace";

export function TiersScreen() {
  const { user } = useAuth();
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { settings, update, hydrated } = useTierSettings();
  const { showUnplayed, showEmptyTiers, displayMode, chartSort } = settings;
  const [isSheetOpen, setSheetOpen] = useState(false);
  /** Of a section, inside its border. Browsers don't measure a page before it is open. */
  const [width, setWidth] = useState(inSection(useWindowDimensions().width - 2 * padding));

  // The list doesn't wait for this query: while `meta.data` is `undefined`, a stored level is
  // enough for `useTierPlace` to give a place.
  const meta = usePageQuery(tiersMetaQuery);
  const { place, ...picker } = useTierPlace(meta.data);
  const list = useTierList(place, picker, user?.id);
  // Before there is a place the card is drawn for doubles without a level.
  const { mode = "Double", level } = place ?? {};
  const { label, letter } = TIER_MODES[mode];

  // The fallback to an empty list is made inside the memo: a new `[]` out here would be another
  // dependency on each render and defeat it.
  const tiers = list.data?.tiers;
  // Settings that change just the look of a cell, such as the jacket opacity, are no dependencies,
  // so changing them keeps the same sections.
  const sections = useMemo(
    () => sectionsOf(tiers ?? [], { showUnplayed, showEmptyTiers, displayMode, chartSort }),
    [tiers, showUnplayed, showEmptyTiers, displayMode, chartSort],
  );

  // The title comes out as "DOUBLES 18 tiers". The last argument has to be worked out as
  // `TierSection` does it for its cells, from the same width and the same number per row.
  const { view, isCapturing, onJacket, handleCapture } = useTierCapture(
    `${label} ${level ?? ""} tiers`,
    sections,
    cellSize(width, settings.songsPerRow).width,
  );

  // Both hooks have to run on every render, so they are called before a failure is chosen. If both
  // queries failed, the error of the list is the one shown.
  const failures = [useLoadError(list), useLoadError(meta)];
  const error = failures.find(Boolean);
  // A failure ends the loading state. Without a place the list query is disabled and would stay
  // pending, so its state counts only when there is a place.
  const isLoading = !error && (!hydrated || meta.isPending || (!!place && list.isPending));
  // Asks for both again, whichever failed. The promises can be dropped, since a new failure shows
  // up in the state of the query.
  const retry = () => {
    void meta.refetch();
    // This would fetch even a disabled query, which has no level.
    if (place) void list.refetch();
  };

  const failure = { onRetry: retry, busy: list.isFetching || meta.isFetching };

  // The key of the scroll view, such as "Double 18", changes with the place, so another level
  // starts at the top. An error with a list still in hand is a line above that list; without one
  // it is explained in full. The header and footer of the picture exist just during a capture,
  // inside the captured view.
  return (
    <Screen
      scroll={false}
      rightExtra={
        <ShareButton
          disabled={!user || !sections.length}
          busy={isCapturing}
          onPress={handleCapture}
        />
      }
      head={
        <Rest when={isCapturing}>
          <PickerCard
            mode={mode}
            level={level}
            passes={user && list.data ? passSummary(list.data) : undefined}
            isRefreshing={list.isFetching && !list.isPending}
            onPrevious={picker.goPrevLevel}
            onNext={picker.goNextLevel}
            onCycleMode={picker.handleModeCycle}
            onOpenSettings={() => setSheetOpen(true)}
          />
        </Rest>
      }
    >
      <PageScroll
        key={`${mode} ${level}`}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}
      >
        {isLoading && <LoadingState />}
        {error &&
          (list.data ? (
            <ErrorLine {...failure} error={error} fallback="Could not load the tier list." />
          ) : (
            <ExplainedError {...failure} error={error} />
          ))}
        {list.data && !sections.length && (
          <EmptyState
            title={`No ${showUnplayed ? "tier rows" : "passed charts"} for ${letter}${level}.`}
            body={
              showUnplayed ? undefined : "Toggle “Show unplayed” in settings to see all charts."
            }
          />
        )}
        {/* Without `collapsable` Android would leave the view out, and there would be nothing to draw into a file. */}
        <View
          ref={view}
          testID="tier-grid"
          collapsable={false}
          onLayout={({ nativeEvent: { layout } }) =>
            // In the browser it has none behind another page, and its charts would lose their place.
            layout.width > 0 && setWidth(inSection(layout.width))
          }
          style={[styles.captured, { backgroundColor: theme.bg }]}
        >
          {isCapturing && sections.length > 0 && <CaptureHeader mode={mode} level={level} />}
          <TierGrid
            // Another grid begins with the charts in sight.
            key={String(displayMode === "none")}
            sections={sections}
            width={width}
            settings={settings}
            isCapturing={isCapturing}
            onJacket={onJacket}
          />
          {isCapturing && sections.length > 0 && <CaptureFooter username={user?.username} />}
        </View>
      </PageScroll>
      <TierSettingsSheet
        visible={isSheetOpen}
        settings={settings}
        onChange={update}
        onClose={() => setSheetOpen(false)}
      />
    </Screen>
  );
}

/**
 * Used between the blocks of the page and again inside the captured view, where the tiers are
 * children of their own.
 */
const gap = 10;
/**
 * Also taken off the window's width for the first guess at `width`. If the two differed, the cells
 * would change their size after the first layout.
 */
const padding = 12;
/**
 * A hairline can be a fraction of a unit: at 0.5, a width of 388 leaves 387. Rounding down keeps
 * the cells from being wider than their section.
 */
const inSection = (width: number) => Math.floor(width - 2 * StyleSheet.hairlineWidth);

const styles = StyleSheet.create({
  content: { paddingHorizontal: padding, gap },
  captured: { gap },
});
