/*
 * Draws an outfit as loose clothes, stacked from back to front: sleeves, top, a hat if there is
 * one, then whatever the caller adds.
 */
import { type NodeSpec, node, type PartSpec, type Place, part, picture, SticksOut } from '#engine';
import { drawn, mirrored, tube } from '../puppet/art';
import { hatPicture } from '../puppet/hats';
import { type OutfitName, outfitOf } from '../puppet/outfits';
import { garmentOf, topPicture } from '../puppet/tops';

const SIZE = { width: 340, height: 350 };
/**
 * Reaches from 85 to 285 above the middle, past the garment's own upper edge at 145, hence
 * `SticksOut`.
 */
const HEADWEAR = { y: 185, width: 260, height: 200 };

/** An outfit that nobody wears: its top with empty sleeves, and its hat. At a scale of 0.875 it fits the cast. */
export function garment(name: string, outfit: OutfitName, place: Place = {}, ...more: (NodeSpec | PartSpec)[]) {
  const { top, hat, hatColor, color = garmentOf(top).color } = outfitOf(outfit);
  const cloth = garmentOf(top).sleeves ?? color;
  // The colour is part of the name, so sleeves of different colours don't share one.
  const sleeves = drawn(`empty sleeves ${cloth}`, [-170, -410, SIZE.width, SIZE.height], () =>
    mirrored(tube('M72-336Q122-306 132-204', 44, cloth)),
  );
  return node(
    name,
    { width: 290, height: 290, ...place },
    picture('sleeves', sleeves, SIZE),
    picture('cloth', topPicture(top, color), SIZE),
    ...(hat ? [picture('headwear', hatPicture(hat, hatColor), HEADWEAR, part(SticksOut))] : []),
    ...more,
  );
}
