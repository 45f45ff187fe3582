import { Txt } from "@/ui/Txt";

/** The credit line of a shared picture. */
export const CaptureFooter = ({ username }: { username: string | null | undefined }) => (
  <Txt kind="eyebrow" color="textDim" align="center" style={{ textTransform: "uppercase" }}>
    {username && `@${username} · `}via Tavoro
  </Txt>
);
