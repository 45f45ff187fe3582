/*
 * Presents the venue and leads a newcomer to a first visit. The session decides whether an account
 * is asked for first; the application query then decides between its state, the form, or both. An
 * approval also makes the session catch up, so that the venue's pages open.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { canSeeCheckIn } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { DojoScreen } from "../section/DojoScreen";
import { ApplicationForm } from "./ApplicationForm";
import { ApplicationState } from "./ApplicationState";
import { visitApplicationQuery } from "./queries";
import { VenueFeatures } from "./VenueFeatures";

/** Introduces the venue to newcomers, who apply here for their first visit. */
export function VisitDojoScreen() {
  const { user, refreshUser } = useAuth();
  // Signed out there is no id, but the hooks below must still be called; enabled keeps the query
  // from being fetched.
  const userId = user?.id ?? "";
  const query = usePageQuery({ ...visitApplicationQuery(userId), enabled: !!user });
  const status = query.data?.status;
  const isApproved = status === "approved";
  // The approval has opened the venue's pages, of which the session doesn't know yet.
  const lacksAccess = isApproved && !canSeeCheckIn(user);
  // Runs when lacksAccess changes, not on every render, so a refresh that brings no access isn't
  // repeated endlessly.
  useEffect(() => {
    if (lacksAccess) void refreshUser();
  }, [lacksAccess, refreshUser]);
  // A declined application shows its card and the form below it; a pending or approved one only
  // the card. While the status is still unknown the form is there too, and itself holds back the
  // sending.
  return (
    <DojoScreen section={links.visit()} refresh={[query]}>
      <Column gap="l" style={styles.column}>
        <SectionHeading
          page
          eyebrow="LONDON CORVANE"
          title="Come stomp with us"
          description="We're a small private arcade loft in Elderwick, London — not a public venue. Every visit is by approval, which is how the machines stay in great shape and the room stays friendly. Tell us a little about yourself and we'll wave you in."
        />
        <VenueFeatures />
        {query.data && <ApplicationState application={query.data} />}
        {!user && <AccountFirst />}
        {user && status !== "pending" && !isApproved && (
          <ApplicationForm userId={userId} query={query} />
        )}
      </Column>
    </DojoScreen>
  );
}

const AccountFirst = () => (
  <Card title="First, grab a free account">
    <Txt color="textMuted">
      Applications are tied to your Tavoro account so we can approve you for check-in.
    </Txt>
    <Button role="link" label="Sign in / register" onPress={() => openPath(links.login())} />
  </Card>
);

/**
 * Fills a narrow screen, and is centred at 680 on a wider one.
 */
const styles = StyleSheet.create({ column: { width: "100%", maxWidth: 680, alignSelf: "center" } });
