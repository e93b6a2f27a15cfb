using System.Numerics;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Effects.Lightning;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for lightning bolts and their segments.</summary>
internal static class LightningRecipes
{
    // In board units, whatever the size of a cell.
    private const float PieceLength = 96;

    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.LightningBolt] = static fx => fx.As<LightningBoltEffect>(),
        [FxType.LightningBoltPiece] = Piece(thickness: 1),
        [FxType.LightningRainPiece] = Piece(thickness: 0.75f),
    };

    private static Action<FxSketch> Piece(float thickness) => fx =>
    {
        // The pivot is the left end, so a piece extends to the right of its position.
        var root = (UiRect)fx.Root.Transform;
        root.SizeDelta = new Vector2(PieceLength);
        root.Pivot = new Vector2(0, 0.5f);
        fx.Space!.DestroyNow();
        fx.Art.DestroyNow();
        UiImage glow = Layer(fx, "lightning_glow", thickness);
        UiImage core = Layer(fx, "lightning_core", thickness);
        fx.As<LightningBoltPieceEffect>(effect => (effect._baseImage, effect._overlayImage) = (glow, core));
    };

    private static UiImage Layer(FxSketch fx, string picture, float thickness)
    {
        UiImage image = fx.Ui.Image(
            fx.Root, picture, TileArt.Picture(picture), new Vector2(PieceLength, PieceLength * thickness / 2));
        image.CatchesPointer = false;
        return image;
    }
}
