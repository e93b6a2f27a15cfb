/*
 * Builds the scene object whose TileResourceSelector holds the litter and sticker pictures, the
 * shuffle and goal settings and the TNT target pictures. Build adds the component and fills its
 * fields in one callback. Each row of the two tables becomes a render variant through MakeLitter
 * or MakeSticker, which derive the names of further pictures from the row's base name. A new skin
 * therefore needs a row here and pictures that follow that naming.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Goals;

namespace Tilewind.Match3.Render.Resources;

[Template(Name)]
internal static class TileResourceSelectorTemplate
{
    public const string Name = "TileResourceSelector";

    private static readonly (LitterSkin Skin, string Picture)[] s_litter =
    [
        (LitterSkin.Green, "litter_green"),
        (LitterSkin.GreenWithPattern, "litter_green_striped"),
        (LitterSkin.Purple, "litter_purple"),
        (LitterSkin.PurpleWithPattern, "litter_purple_striped"),
        (LitterSkin.Yellow, "litter_yellow"),
        (LitterSkin.YellowWithPattern, "litter_yellow_striped"),
    ];

    private static readonly (StickerSkin Skin, string Picture)[] s_stickers =
        [(StickerSkin.Crate, "crate"), (StickerSkin.Slate, "slate")];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<TileResourceSelector>(static selector =>
        {
            selector._litterSpriteVariants = [.. s_litter.Select(MakeLitter)];
            selector._stickerSpriteVariants = [.. s_stickers.Select(MakeSticker)];
            selector._shuffleAnimationsSettings = new ShuffleAnimationsSettings(
                unitsPerSound: 6,
                perpOffset: 0.4f,
                animationCurve: Curve.Straight,
                angle: 0);
            selector._goalsSettings = DataAssets.Get<GoalsAnimationsSettingsList>(GoalsAnimationsSettingsList.Name);
            selector._tntTargetsGoalSprites = TntTargetPictures.Find();
        });
        return root;
    }

    private static LitterRenderVariant MakeLitter((LitterSkin Skin, string Picture) litter)
    {
        // One scrap picture fills all three slots; for litter_green it is litter_green_scrap.
        Sprite? scrap = TileArt.Picture($"{litter.Picture}_scrap");
        return new LitterRenderVariant(litter.Skin, TileArt.Picture(litter.Picture), [scrap, scrap, scrap]);
    }

    private static StickerRenderVariant MakeSticker((StickerSkin Skin, string Picture) sticker)
    {
        // Crate yields crate_1, crate_2 and crate_3 at indexes 0 to 2, so an index is one below
        // the number in the picture's name.
        Sprite?[] byHits = [.. new[] { 1, 2, 3 }.Select(hits => TileArt.Picture($"{sticker.Picture}_{hits}"))];

        // The goal shows the last layer, which every one of them comes to.
        return new StickerRenderVariant(sticker.Skin, [byHits[0]], [byHits[0]], [byHits[1]], [byHits[2]]);
    }
}
