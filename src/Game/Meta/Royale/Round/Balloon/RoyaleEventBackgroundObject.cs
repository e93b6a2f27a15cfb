using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>The root of an event's background in the main modal.</summary>
public sealed class RoyaleEventBackgroundObject : QzvComponent
{
    [Authored]
    internal RoyaleBalloonMovableObject[] _balloonMovableObjects = [];

    public IReadOnlyList<RoyaleBalloonMovableObject> GetBalloonMovableObjects() => _balloonMovableObjects;
}
