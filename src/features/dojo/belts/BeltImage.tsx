import { View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";

type BeltImageProps = { image: string | null | undefined; size: number; isFaint?: boolean };

/** A belt, stripe or crest. Without a picture its room stays empty. */
export function BeltImage({ image, size, isFaint }: BeltImageProps) {
  const source = fullImageUrl(image);
  const frame = { width: size, height: size };
  return (
    <View style={[frame, isFaint && { opacity: 0.45 }]}>
      {source && <Picture source={source} contentFit="contain" style={frame} />}
    </View>
  );
}
