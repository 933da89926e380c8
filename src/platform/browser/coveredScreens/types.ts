/** Once, at the start: screens below another one keep their layout, and so what a list has measured and scrolled to. */
export type KeepLayoutWhenCovered = () => void;
