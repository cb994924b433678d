/** The enumerations of the guide, and the picture of its round shade. */
export * from '../../../rules/guide.ts'

export const GuideSplashPath = 'texture/else/guidemask'
