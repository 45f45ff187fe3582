/*
 * Invites an administrator to connect an account, and stands in the list's place when the server
 * is configured but no account is connected. The parent owns the login: while connecting is true,
 * the button is busy and gives up its link icon, and a press only calls onConnect.
 */
import { Button } from "@/ui/Button";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { StateCard } from "./StateCard";

type InstagramConnectCardProps = { connecting: boolean; onConnect: () => void };

export const InstagramConnectCard = ({ connecting, onConnect }: InstagramConnectCardProps) => (
  <StateCard
    icon="camera.fill"
    title="Bring Instagram into Tavoro"
    text="Connect the professional account once. Every Tavoro admin will then share its customer inbox and reply history."
  >
    <Row gap="s" wrap>
      <Pill color="accent">One customer per thread</Pill>
      <Pill color="accent">Encrypted token</Pill>
      <Pill color="accent">Admin reply audit</Pill>
    </Row>
    <Button
      icon={connecting ? undefined : "link"}
      label="Connect Instagram"
      busy={connecting}
      busyLabel="Opening Instagram…"
      onPress={onConnect}
    />
  </StateCard>
);
