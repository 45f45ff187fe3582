import "./index.ts";

// In the first load with the rest. React holds back what arrives after its first frame, for up to 0.3 s each.
import "./src/screens/_layout";
import "./src/screens/(drawer)/(tabs)/_layout";
import "./src/screens/(drawer)/(tabs)/index";
