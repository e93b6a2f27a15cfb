using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>Hands out the paths on which cards fly to the collection button, each in turn.</summary>
public sealed class CardsRewardAnimation : QzvComponent
{
    [Authored]
    internal UiRect _collectionPositionHolder = null!;

    [Authored]
    internal BoneDrivenPathHolder[] _cardFlyPathCurveHolders = [];

    private int _index;

    public BoneDrivenPathHolder GetCardPath(Vector3 start)
    {
        _index = (_index + 1) % _cardFlyPathCurveHolders.Length;
        BoneDrivenPathHolder path = _cardFlyPathCurveHolders[_index];
        path.SetPositions(start, _collectionPositionHolder.Position);
        return path;
    }
}
