/*
 * Fills the screen with a title, an explanation and, if a website key is given, a link that leads
 * out of the app. Only the title is required, as the other texts have defaults.
 */
import { Screen } from "@/shell/Screen";
import { openOnWebsite, WEBSITE_HOST, type WebsiteKey } from "@/shell/website";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type FeatureUnavailableProps = {
  title: string;
  /**
   * The default replaces only a missing body; an empty string stays empty.
   */
  body?: string;
  /**
   * Without it no link is drawn, and `websiteLabel` has no effect.
   */
  website?: WebsiteKey;
  /**
   * Also forms the spoken label, followed by "in your browser", so it should read well before
   * those words.
   */
  websiteLabel?: string;
};

/** Stands in for a page that sells something, in a build without payments. */
export function FeatureUnavailable(props: FeatureUnavailableProps) {
  const { title, body = "This feature is not available in this version of the app." } = props;
  const { website } = props;
  const link = props.websiteLabel ?? `Open ${WEBSITE_HOST}`;
  return (
    <Screen scroll={false}>
      <Column fill gap="m" pad="xxl" align="center" justify="center" accessibilityRole="summary">
        <Txt kind="title" role="heading" align="center">
          {title}
        </Txt>
        <Txt color="textMuted" align="center">
          {body}
        </Txt>
        {website && (
          <Press
            role="link"
            label={`${link} in your browser`}
            dim={0.7}
            hitSlop={12}
            onPress={() => void openOnWebsite(website)}
          >
            <Row gap="s">
              <Txt kind="label">{link}</Txt>
              <IconSymbol name="arrow.up.right.square" size={16} color="text" />
            </Row>
          </Press>
        )}
      </Column>
    </Screen>
  );
}
