export { ControlPanel as default } from "@/start/ControlPanel";
