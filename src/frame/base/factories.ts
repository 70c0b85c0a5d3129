// ---- fixed names; the game itself never uses them

export class Factory {}
export class Product {}
export class ItemSystem {}
