import type { ReactNode } from "react";
import { View } from "react-native";
import { Row } from "@/ui/Row";

/** Two fields in a row, or one below the other where there is no room. */
export const SideBySide = ({ children }: { children: [ReactNode, ReactNode] }) => (
  <Row gap="m" wrap align="flex-start">
    {children.map((field, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
      <View key={index} style={{ flexGrow: 1, flexShrink: 1, flexBasis: 160 }}>
        {field}
      </View>
    ))}
  </Row>
);
