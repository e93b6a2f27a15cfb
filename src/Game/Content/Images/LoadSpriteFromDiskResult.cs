/*
 * Carries a sprite read from the disk cache together with its address and tag.
 */
namespace Tilewind.Content.Images;

public sealed record LoadSpriteFromDiskResult(string Uri, Sprite? Sprite, string Tag) : ISpriteResult;
