/*
 * Tells an administrator what the server still needs when its status says it isn't configured. The
 * missing settings are listed by name, followed by the two callback addresses; all of these can be
 * selected for copying. The names serve as keys and therefore have to be distinct.
 */
import type { InstagramStatus } from "@/api/records/instagram";
import { SERVICE_ORIGIN } from "@/settings";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { StateCard } from "./StateCard";

/** What is missing on the server before an account can be connected. */
export const InstagramSetupCard = ({ status }: { status: InstagramStatus }) => (
  <StateCard
    icon="wrench.fill"
    title="Finish server setup"
    text={`Add the Meta app credentials and webhook verify token to the protected ${new URL(SERVICE_ORIGIN).host} server environment.`}
  >
    {status.missing_configuration?.map((name) => (
      <Txt key={name} kind="small" weight="700" color="danger" selectable>
        {name}
      </Txt>
    ))}
    <Callback name="OAuth callback" address={status.callback_url} />
    <Callback name="Webhook callback" address={status.webhook_url} />
  </StateCard>
);

/**
 * A null, absent or empty address reads "Not available", so the label never stands over a blank
 * line.
 */
const Callback = ({ name, address }: { name: string; address?: string | null }) => (
  <Column gap="xxs">
    <Txt kind="eyebrow" color="textDim" style={{ textTransform: "uppercase" }}>
      {name}
    </Txt>
    <Txt kind="small" selectable>
      {address || "Not available"}
    </Txt>
  </Column>
);
