/** The enumerations of the guide, and its pictures. */
export * from '../../../rules/guide.ts'

export const GuideLightPath = 'spine/guide/light/spine'
export const GuideSplashPath = 'texture/else/guidemask'
