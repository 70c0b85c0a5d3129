export class Factory {}
export class Product {}
export class ItemSystem {}
