// ---- fixed names for hosts, tables and servers; the game itself never uses them

export class Factory {}
export class Product {}
export class ItemSystem {}
