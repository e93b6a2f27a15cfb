using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>The root of an event's balloon.</summary>
public sealed class RoyaleEventCentralObjectView : QzvComponent
{
    [Authored]
    internal Transform _transformToFollow = null!;

    /// <summary>The point that the passengers move with.</summary>
    public Transform TransformToFollow => _transformToFollow;
}
