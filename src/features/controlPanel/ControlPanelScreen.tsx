/*
 * Shows one panel of the control panel, chosen by the route's section parameter. controlPanelView
 * weighs the user and the requested section and returns what to show, or nothing when access is
 * lacking. Choosing in the select only sets the parameter, and the new panel follows from that.
 */
import { useLocalSearchParams, useNavigation } from "expo-router";
import { type ComponentType, useEffect } from "react";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { SectionHeading } from "@/ui/Card";
import { NavSelect } from "@/ui/NavSelect";
import { Pill } from "@/ui/Pill";
import { EmptyState } from "@/ui/states";
import { controlPanelView, type SectionKey } from "./sections";

/**
 * Being a full Record, it makes the caller supply a component for each section key.
 */
export type Panels = Record<SectionKey, ComponentType>;

/** The staff's workspace: one section at a time, of those that their role allows. */
export function ControlPanelScreen({ panels }: { panels: Panels }) {
  const { user } = useAuth();
  const { section } = useLocalSearchParams<{ section?: string | string[] }>();
  const { setParams } = useNavigation<{ setParams: (params: { section: string }) => void }>();
  // A repeated parameter arrives as an array, of which the first value counts; a missing one gives
  // undefined.
  const requested = [section].flat()[0];
  const view = controlPanelView(user, requested);
  const key = view?.shown.value;
  // Writes the section really shown back to the route when the request was missing or not granted.
  // Once the two agree it does nothing, so it can't loop. It stands before the early return
  // because hooks must run on each render.
  useEffect(() => {
    if (key && requested !== key) setParams({ section: key });
  }, [key, requested, setParams]);

  if (!view) {
    return (
      <Screen scroll={false}>
        <EmptyState
          fill
          icon="lock.fill"
          title="Control panel access required"
          body="Ask an administrator for Dojo Admin or full admin access."
        />
      </Screen>
    );
  }
  const { isFull, offered, shown } = view;
  const Panel = panels[shown.value];
  return (
    // Another section is another page: it begins at its top, with nothing of the former.
    <Screen key={shown.value}>
      <SectionHeading
        page
        title="Control Panel"
        description={shown.description}
        right={<Pill color="accent">{isFull ? "ADMIN" : "DOJO ADMIN"}</Pill>}
      />
      <NavSelect
        title="Workspace"
        options={offered}
        value={shown.value}
        onChange={(next) => setParams({ section: next })}
      />
      <Panel />
    </Screen>
  );
}
