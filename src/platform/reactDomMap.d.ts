/**
 * Declares just `createPortal`, the one function typed here for `react-dom`.
 */
declare module "react-dom" {
  export function createPortal(
    children: React.ReactNode,
    container: Element,
    key?: React.Key | null,
  ): React.ReactPortal;
}
