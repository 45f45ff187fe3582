export { ToolsLayout as default } from "@/features/tools/ToolsLayout";
