import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Settled } from "@/ui/Settled";
import { DeleteAccountSection } from "./about/DeleteAccountSection";
import { LegalSection } from "./about/LegalSection";
import { PrivacySafetySection } from "./about/PrivacySafetySection";
import { YoutubeLinkSection } from "./channel/YoutubeLinkSection";
import { HeartRateSection } from "./maxHeartRate/HeartRateSection";
import { AppearanceSection } from "./preferences/AppearanceSection";
import { AppUpdateSection } from "./preferences/AppUpdateSection";
import { LanguageSection } from "./preferences/LanguageSection";
import { PiugameLinkSection } from "./scoreSite/PiugameLinkSection";
import { ApiTokensSection } from "./tokens/ApiTokensSection";

/** The signed-in player's settings and linked services, down to the deletion of the account. */
export function AccountScreen() {
  const { user, signOut } = useAuth();
  if (!user) return null;
  return (
    <Screen top="scrolls">
      <LanguageSection />
      <PiugameLinkSection userId={user.id} />
      {/* The game ids come later, above all of these. So do the tokens, in the middle: phones only keep the first visible
          block in place, so what follows them is another one. */}
      <Settled gap="l">
        <HeartRateSection />
        <YoutubeLinkSection />
      </Settled>
      <Settled gap="l">
        <ApiTokensSection />
      </Settled>
      <Settled gap="l">
        <AppearanceSection />
        <AppUpdateSection />
        <PrivacySafetySection />
        <LegalSection />
        {/* The session itself tells of a failure. */}
        <Button
          label="Log out"
          variant="danger"
          onPress={() => void signOut().catch(() => undefined)}
        />
        <DeleteAccountSection />
      </Settled>
    </Screen>
  );
}
