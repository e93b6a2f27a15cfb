/*
 * Gives board renderers the current level's grid, its size in local units and the tile resources.
 * InitializeByContext must run before these are read, so an override has to call it first.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Board;

/// <summary>The base of renderers that draw over the whole board.</summary>
public abstract class RendererBase : QzvComponent, IContextInitializable
{
    private LevelHolder _levelHolder = null!;

    protected TilesResources TilesResourcesRef { get; private set; } = null!;

    protected Grid CurrentGrid => _levelHolder.level?.Grid ?? throw new InvalidOperationException("No level is set up");

    protected Vector2 CellSize => TilesResourcesRef.CellSize;

    /// <summary>
    /// Columns and rows times the cell size: 9 by 8 cells of 100 give (900, 800). Throws without a
    /// level, as CurrentGrid does.
    /// </summary>
    protected Vector2 GridSize => new Vector2(CurrentGrid.Width, CurrentGrid.Height) * CellSize;

    protected UiRect Rect => (UiRect)Transform;

    public virtual void InitializeByContext(IContext context)
    {
        TilesResourcesRef = context.Resolve<TilesResources>();
        _levelHolder = context.Resolve<LevelHolder>();
    }
}
