using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Tells the toad's renderer that the leaf under it is gone.</summary>
public sealed class ToadAnimatorEventHandler : QzvComponent
{
    public Action? BaseDestroyed { get; set; }

    [AnimationTriggered("Destroy")]
    public void OnBaseDestroyed()
    {
        Action? destroyed = BaseDestroyed;
        BaseDestroyed = null;
        destroyed?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BaseDestroyed = null;
    }
}
