/*
 * Shows the state of the connection beside the actions that change it: repairing the webhook,
 * granting permissions again and disconnecting. The facts come from `status`, the actions and
 * their pending flags from `connection`, so the component has no state of its own. Each button is
 * busy only for its own action.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import type { useConnection } from "../connection/useConnection";
import { ConnectionReadout } from "./ConnectionReadout";
import { scopesOf } from "./rules";
import { StatusRow } from "./StatusRow";

type ConnectionWorkspaceProps = {
  status: InstagramStatus;
  /**
   * The result of the panel's one useConnection call, handed down instead of calling the hook
   * again, so that these buttons and the panel's own read the same pending flags.
   */
  connection: ReturnType<typeof useConnection>;
};

/** What the connection is allowed to do, and the ways to mend or to end it. */
export function ConnectionWorkspace({ status, connection }: ConnectionWorkspaceProps) {
  // The names serve as React keys below, so they have to be unique. An empty list is shown as a
  // sentence, which keeps "no detail" apart from "Missing", the value of a scope that is listed
  // but not granted.
  const scopes = scopesOf(status);
  return (
    <>
      <Card
        title="Connection health"
        description="The encrypted token stays on the Tavoro server; admins never handle it in the app."
      >
        <ConnectionReadout status={status} />
        <Column gap="s">
          <Button
            variant="secondary"
            icon="arrow.triangle.2.circlepath"
            label="Repair webhook"
            busy={connection.repairing}
            onPress={connection.repair}
          />
          <Button
            variant="secondary"
            icon="link"
            label="Reconnect permissions"
            busy={connection.connecting}
            onPress={connection.connect}
          />
        </Column>
      </Card>
      <Card
        title="Instagram permissions"
        description="Reconnect if a required permission is missing from the current token."
      >
        {scopes.length ? (
          <Column>
            {scopes.map(({ name, isGranted }) => (
              <StatusRow
                key={name}
                label={name}
                value={isGranted ? "Granted" : "Missing"}
                good={isGranted}
              />
            ))}
          </Column>
        ) : (
          <AdminEmpty>No scope detail returned by the connection.</AdminEmpty>
        )}
      </Card>
      <Card
        title="Disconnect"
        description="Use this only when Tavoro should stop operating the account entirely."
      >
        <Button
          variant="danger"
          icon="trash"
          label="Disconnect Instagram"
          busy={connection.disconnecting}
          onPress={connection.disconnect}
        />
      </Card>
    </>
  );
}
