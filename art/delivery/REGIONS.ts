/** The land along the delivery road, from the ferry next door to the wide world: one region for each place. */

export interface Region {
  /** Colour of its meadow. */
  ground: string
  /** What parts it from the region before: a bank of earth or rock, or a river with a bridge. */
  front: 'slope' | 'earth' | 'rock' | 'cliff' | 'river'
  /** Behind the houses, across the road and far from it. */
  trees: string
  /** Across the road from the place. */
  across: Across
  frozen?: boolean
}
export type Across = keyof typeof import('./across.ts').ACROSS

const region = (ground: string, front: Region['front'], trees: string, across: Across): Region => ({
  ground,
  front,
  trees,
  across,
})

// biome-ignore format: one region a line
export const REGIONS: Region[] = [
  /* 柳树渡 */ region('#a3d05c', 'slope', 'willow round shrub', 'harbour'),
  /* 石桥镇 */ region('#add665', 'river', 'round tall shrub', 'woods'),
  /* 桃花集 */ region('#b6d96f', 'earth', 'blossom blossom shrub', 'woods'),
  /* 青岩寨 */ region('#9bcb72', 'cliff', 'pine pine tall', 'peaks'),
  /* 白水湾 */ region('#a6d67c', 'rock', 'willow pine shrub', 'falls'),
  /* 三岔口 */ region('#bcd866', 'cliff', 'round tall shrub', 'fields'),
  /* 枣林铺 */ region('#b4d264', 'earth', 'fruit fruit shrub', 'orchard'),
  /* 双塔县 */ region('#a6d070', 'rock', 'bamboo tall shrub', 'rice'),
  /* 云顶茶山 */ region('#8ec67a', 'cliff', 'pine pine shrub', 'tea'),
  /* 老盐井 */ region('#cbd07f', 'earth', 'pine shrub', 'salt'),
  /* 望江楼 */ region('#9ccd86', 'cliff', 'willow round shrub', 'harbour'),
  /* 芦苇荡 */ region('#acd28c', 'river', 'willow shrub', 'marsh'),
  /* 红枫岭 */ region('#d0cd74', 'cliff', 'autumn autumn pine', 'woods'),
  /* 铁匠街 */ region('#a4ca92', 'rock', 'pine pine shrub', 'peaks'),
  /* 月牙湖 */ region('#98cb8a', 'earth', 'willow blossom shrub', 'lake'),
  /* 千灯镇 */ region('#b3d873', 'earth', 'blossom round shrub', 'harbour'),
  /* 鹿鸣谷 */ region('#a2cf68', 'river', 'round tall round shrub', 'herd'),
  /* 南门市场 */ region('#b9d768', 'slope', 'fruit round shrub', 'fields'),
  /* 雪松林场 */ region('#93c781', 'cliff', 'pine', 'woods'),
  /* 金沙码头 */ region('#c9d67c', 'rock', 'round shrub', 'beach'),
  /* 牡丹城 */ region('#b2d76f', 'earth', 'blossom blossom round', 'flowers'),
  /* 风车坡 */ region('#c2d968', 'slope', 'round shrub', 'mills'),
  /* 珍珠滩 */ region('#b5d583', 'earth', 'willow shrub', 'beach'),
  /* 大河港 */ region('#a1cf7a', 'earth', 'round tall shrub', 'harbour'),
  /* 鼓楼广场 */ region('#b0d56c', 'river', 'round blossom shrub', 'orchard'),
  /* 温泉镇 */ region('#9ccb84', 'cliff', 'pine autumn shrub', 'falls'),
  /* 竹海小城 */ region('#98cc6c', 'rock', 'bamboo bamboo shrub', 'woods'),
  /* 草原驿站 */ region('#bddb74', 'slope', 'shrub round', 'herd'),
  /* 画眉巷 */ region('#a9d36c', 'earth', 'willow blossom shrub', 'woods'),
  /* 海棠公园 */ region('#b8da76', 'slope', 'blossom blossom shrub', 'lake'),
  /* 省城东站 */ region('#aed267', 'earth', 'round tall shrub', 'harbour'),
  /* 彩虹大桥 */ region('#a6d27e', 'river', 'tall willow shrub', 'woods'),
  /* 星星天文台 */ region('#93c48c', 'cliff', 'pine pine shrub', 'peaks'),
  /* 北方雪镇 */ { ...region('#edf4f6', 'cliff', 'pine pine round', 'woods'), frozen: true },
  /* 椰子岛 */ region('#bfdc80', 'cliff', 'round shrub', 'beach'),
  /* 飞鸟机场 */ region('#b2d873', 'slope', 'round tall shrub', 'fields'),
  /* 世界集市 */ region('#b6db72', 'earth', 'blossom fruit autumn shrub', 'flowers'),
  // Nobody drives on from here.
  region('#a4d082', 'cliff', 'pine pine shrub', 'peaks'),
  region('#9ccb8e', 'rock', 'pine tall shrub', 'woods'),
  region('#a9d392', 'cliff', 'pine pine shrub', 'peaks'),
]
