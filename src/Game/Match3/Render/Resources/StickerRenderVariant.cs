using Tilewind.Formats.Messages.Level;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How stickers look in one skin. Each list has a picture for each sub-variant, of which a level shows one.</summary>
public sealed record StickerRenderVariant(
    StickerSkin Skin,
    IReadOnlyList<Sprite?> GoalSpritesSubVariants,
    IReadOnlyList<Sprite?> TileSpriteSubVariantsLayer0,
    IReadOnlyList<Sprite?> TileSpriteSubVariantsLayer1,
    IReadOnlyList<Sprite?> TileSpriteSubVariantsLayer2)
{
    // All skins show the same sub-variant.
    private static readonly ProcessValue<int> s_currentSelectedSubVariant = new(0);

    public Sprite? CurrentGoalSprite => Current(GoalSpritesSubVariants);

    public Sprite? CurrentTileSpriteLayer0 => Current(TileSpriteSubVariantsLayer0);

    public Sprite? CurrentTileSpriteLayer1 => Current(TileSpriteSubVariantsLayer1);

    public Sprite? CurrentTileSpriteLayer2 => Current(TileSpriteSubVariantsLayer2);

    public int TotalSubVariants => Math.Max(
        Math.Max(GoalSpritesSubVariants.Count, TileSpriteSubVariantsLayer0.Count),
        Math.Max(TileSpriteSubVariantsLayer1.Count, TileSpriteSubVariantsLayer2.Count));

    public static void SetCurrentSubVariant(int index) => s_currentSelectedSubVariant.Value = index;

    /// <summary>The picture of a layer, 0 to 2; null for any other.</summary>
    public Sprite? GetTileSpriteAtIndex(int index) => index switch
    {
        0 => CurrentTileSpriteLayer0,
        1 => CurrentTileSpriteLayer1,
        2 => CurrentTileSpriteLayer2,
        _ => null,
    };

    private static Sprite? Current(IReadOnlyList<Sprite?> sprites) =>
        sprites.Count == 0 ? null : sprites[Math.Clamp(s_currentSelectedSubVariant.Value, 0, sprites.Count - 1)];
}
