/*
 * Carries a sprite from the game's own assets together with its address and tag.
 */
namespace Tilewind.Content.Images;

public sealed record LoadSpriteFromAssetsResult(string Uri, Sprite? Sprite, string Tag) : ISpriteResult;
