import { View } from "react-native";
import { getGradeDisplayLabel, parseGrade } from "../grade/grades";
import { TierGradeOverlay } from "../grade/TierGradeOverlay";

const height = 40;
const letterHeight = 38;

/** The width of a grade's letters at this height. They overlap, and a plus is narrower. */
export function gradeChromeWidth(label: string) {
  const plus = label.length > 1 && label.endsWith("+");
  const letters = label.length - (plus ? 1 : 0);
  return Math.ceil(letterHeight * (0.62 + (letters - 1) * 0.42 + (plus ? 0.3 : 0)) + 6);
}

/** A play's grade in metal letters. */
export function GradeChrome({ rawGrade, score }: { rawGrade: unknown; score: number }) {
  const width = gradeChromeWidth(getGradeDisplayLabel(rawGrade, score));
  return (
    <View style={{ width, height }}>
      <TierGradeOverlay
        grade={rawGrade}
        score={score}
        width={width}
        height={height}
        isBroken={parseGrade(rawGrade).isBroken}
        overlaySize={100}
      />
    </View>
  );
}
