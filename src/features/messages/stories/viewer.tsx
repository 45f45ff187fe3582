export { StoryViewer } from "./StoryViewer";
