/** Small things that many features need, under one name. Each lies in a file of its own in `utils/`. */
import { Align, canvasFromPixels, copyByCommand, type Node, type Pixels } from '../engine/index.ts'
import type { View } from '../gui/index.ts'
import { Log } from './Log.ts'
import { capture } from './utils/capture.ts'
import { change2Image } from './utils/change2Image.ts'
import { createBuildProduceSpineNode } from './utils/createBuildProduceSpineNode.ts'
import { genQRC } from './utils/genQRC.ts'
import { convertRect, convertVec2, floorRect, lineLine, linePolygon } from './utils/geometry.ts'
import { initLoader3D } from './utils/initLoader3D.ts'
import { addOutGlowEffect, removeOutGlowEffect, updatePointMaskEffect } from './utils/materials.ts'
import { saveCapture, saveImgToGallery } from './utils/saving.ts'
import { type CardPreview, type ItemTip, showItemInfo } from './utils/showItemInfo.ts'

let lastId = 0

export const Utils = {
  /** A hook for the cards: opens `CardInfoWin` when the cell of a card item is released. */
  openCardInfo: undefined as ((preview: CardPreview) => void) | undefined,

  init() {},

  /** 1, 2, 3 …, and on after a logout. */
  getUniqueID: () => ++lastId,

  /** A real number below `max`, or a whole one up to and with it. */
  randomFromTo(min: number, max: number, whole = false) {
    return min + (whole ? Math.floor(Math.random() * (max - min + 1)) : Math.random() * (max - min))
  },

  /** Draws one element and removes it from the list; nothing from an empty one. */
  takeRandom<Element>(list: Element[]): Element | undefined {
    return list.length > 0 ? list.splice(Utils.randomFromTo(0, list.length - 1, true), 1)[0] : undefined
  },

  /** Stretches a node over its parent. */
  addWidget: (node: Node) => node.getComponent(Align) ?? node.addComponent(Align),

  /** While the cell is pressed, the tip describes the item. It replaces the cell's handlers of press and release. */
  showItemInfo(cell: View, tip: ItemTip, itemNo: number) {
    showItemInfo({ cell, tip, itemNo, openCardInfo: preview => Utils.openCardInfo?.(preview) })
  },

  /** `pixels` are RGBA, top row first. */
  createCanvas(pixels: ArrayLike<number>, width: number, height: number) {
    const data: Pixels['data'] = new Uint8ClampedArray(pixels)
    return canvasFromPixels({ data, width, height })
  },

  lineLine,
  linePolygon,
  convertVec2,
  convertRect,
  floorRect,

  change2Image,
  initLoader3D,
  createBuildProduceSpineNode,
  addOutGlowEffect,
  removeOutGlowEffect,
  updatePointMaskEffect,

  capture,
  saveCapture,
  saveImgToGallery,
  genQRC,

  copyToClipBoard,
  arraybuffer2Base64,
}

/** The Base64 text of bytes. */
function arraybuffer2Base64(bytes: ArrayBuffer | Uint8Array) {
  return btoa(Array.from(new Uint8Array(bytes), byte => String.fromCharCode(byte)).join(''))
}

/** Copies a text and answers at once whether that worked. Browsers allow it only right after a touch. */
function copyToClipBoard(text: string) {
  const isCopied = copyByCommand(text)
  if (!isCopied) Log.w('复制失败！')
  return isCopied
}
