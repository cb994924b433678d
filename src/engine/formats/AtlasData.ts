/** Many pictures on few sheets. The sheets are `<path>.0.webp`, `<path>.1.webp` … */
export interface AtlasData {
  sheets: number
  /** In the order in which a picture sequence shows them. */
  frames: Record<string, FrameData>
}

export interface FrameData {
  sheet: number
  /** x, y, width, height on the sheet, in pixels from its upper left corner. */
  rect: [number, number, number, number]
  /** Pixels for each unit of the picture's size. */
  scale: number
  /** Where the drawing's (0, 0) lies: 0 to 1, from the upper left. */
  anchor: [number, number]
  /** Borders that keep their size when the picture is stretched: left, top, right, bottom, in units, without `bleed`. */
  cuts?: Edges
  /** What is painted outside the size that a layout counts (shadows, contours), in units. */
  bleed?: Edges
}

export type Edges = [left: number, top: number, right: number, bottom: number]
