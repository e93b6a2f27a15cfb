using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render.Board;

/// <summary>Provides the resources for drawing an event's collected tiles over the board.</summary>
public sealed class CollectedEventTilesRenderer : RendererBase
{
    /// <summary>Seconds before a collected amount appears.</summary>
    [Authored]
    internal float _delayBeforeAppear = 0.1f;

    internal RendererContainers Containers { get; private set; } = null!;

    internal IGridController GridController { get; private set; } = null!;

    internal M3Settings Settings { get; private set; } = null!;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        GridController = context.Resolve<IGridController>();
        Settings = context.Resolve<M3Settings>();
        Containers = context.Resolve<RendererContainers>();
    }
}
