using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Boards;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.ButlerGift;

/// <summary>The place of one booster in the globe.</summary>
public sealed class ButlerBoostersSpawnSettings : QzvComponent
{
    /// <summary>Where the booster's flight starts; null for the slot's own position.</summary>
    [Authored]
    internal Transform? _cachedTransform;

    [Authored]
    internal AsyncLoadableImage _asyncLoadableImage = null!;

    public int Index { get; private set; }

    public void Setup(int index, string spriteName, SimplifiedDirections? direction)
    {
        Index = index;
        _asyncLoadableImage.Transform.LocalAngle = direction == SimplifiedDirections.Vertical ? 90 : 0;
        if (spriteName.Length > 0)
            _asyncLoadableImage.Show(spriteName);
    }

    public Vector3 GetCachedTransformPosition() => (_cachedTransform ?? Transform).Position;

    public void HideImage() => _asyncLoadableImage.Hide();
}
