/** Whether the main pointer is a mouse, which can't drag what scrolls sideways. */
export type HasMouse = boolean;
