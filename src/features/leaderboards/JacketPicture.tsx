import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { Txt, type TxtProps } from "@/ui/Txt";

type JacketPictureProps = {
  url: string | null | undefined;
  title: string | null | undefined;
  /** The size of the letter that stands in for a missing picture. */
  letter?: TxtProps["kind"];
};

/** Fills its frame. */
export function JacketPicture({ url, title, letter = "title" }: JacketPictureProps) {
  const source = resolveJacketSource(url);
  return source ? (
    <Picture source={source} style={picture} />
  ) : (
    <Txt kind={letter} color="textDim" aria-hidden>
      {[...(title ?? "")][0] ?? "?"}
    </Txt>
  );
}

const picture = { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" } as const;
