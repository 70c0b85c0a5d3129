import { backOut, Component, Label, type Node, needs, type Picture, RichText, resources, Sprite, tween } from '#engine';
import { translate } from '../../data/texts';
import { type AnimalName, animals } from '../puppet/animals';
import { headPicture } from '../puppet/heads';
import type { Mood } from '../puppet/moods';

const PADDING = { x: 24, y: 14 };
/** The room above the bubble, for the sender's name. */
export const NAME_HEIGHT = 34;

/** An avatar is named after its animal. */
export const avatarPicture = (name: string, mood?: Mood) => headPicture(animals[name as AnimalName], mood);

/** One message of a chat: an avatar, a name and a bubble that fits its text or picture. */
export class DialogItem extends Component {
  icon = needs(Sprite);
  nameLabel = needs(Label);
  text = needs(RichText);
  imgSprite = needs(Sprite);
  bubble!: Node;

  initView(text: string, emojiAtlas: Record<string, Picture>, name: string, avatar: string) {
    this.text.pictures = emojiAtlas;
    this.text.text = translate(text);
    this.show(this.text.node, name, avatar);
  }

  initImgView(picture: Picture, name: string, avatar: string) {
    this.imgSprite.picture = picture;
    this.show(this.imgSprite.node, name, avatar);
  }

  private show(content: Node, name: string, avatar: string) {
    const { bubble } = this;
    this.nameLabel.text = name;
    this.icon.picture = avatarPicture(avatar);
    bubble.width = content.width + 2 * PADDING.x;
    bubble.height = content.height + 2 * PADDING.y;
    content.position = { x: (0.5 - bubble.anchorX) * bubble.width, y: -bubble.height / 2 };
    this.node.height = NAME_HEIGHT + bubble.height;
    bubble.scale = 0.6;
    tween(bubble).to(0.2, { scale: 1 }, backOut);
  }
}

// ---- fixed names; the game itself never uses them

/** A picture with an avatar and no bubble. */
export class DialogImgItem extends Component {
  icon = needs(Sprite);
  img = needs(Sprite);

  async initView(path: string) {
    const picture = await resources.load('picture', path);
    if (this.isValid) this.img.picture = picture;
  }
}
