using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Lightning;

/// <summary>One length of a lightning bolt; it begins at its object's place and runs to the right.</summary>
public sealed class LightningBoltPieceEffect : ActivePoolItem
{
    [Authored]
    internal UiImage _baseImage = null!;

    [Authored]
    internal UiImage _overlayImage = null!;

    public void UpdateImageColors(Tint baseColor, Tint overlayColor)
    {
        _baseImage.Color = baseColor;
        _overlayImage.Color = overlayColor;
    }
}
