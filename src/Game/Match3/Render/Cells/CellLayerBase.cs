/*
 * Base of the layers that a cell can show: a subclass names its State and tests a cell in
 * IsCondition, while the look comes from the resources. CheckIfRendererAndCustomize stores the
 * cell's Coords and calls Customize only after the test succeeds, so the properties describe the
 * last cell that passed it.
 */
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Cells;

public abstract class CellLayerBase : ICellLayer, IContextInitializable
{
    public abstract CellLayerState State { get; }

    public virtual CellOverlayType OverlayType => CellOverlayType.None;

    public Sprite? Sprite { get; protected set; }

    public DrawEffect? Material { get; private set; }

    public Coords Coords { get; private set; }

    public virtual int WallCount => 0;

    public virtual bool IsAnimated => false;

    public int CurrentOrder { get; private set; }

    protected M3Settings M3Settings { get; private set; } = null!;

    public virtual void InitializeByContext(IContext context)
    {
        M3Settings = context.Resolve<M3Settings>();
        // Without a look for this state, sprite, material and order keep the values they had.
        if (context.Resolve<TilesResources>().Get(State) is not { } look)
            return;

        Sprite = look.Sprite;
        Material = look.Material;
        CurrentOrder = look.DefaultOrder;
    }

    public bool CheckIfRendererAndCustomize(Cell cell)
    {
        if (!IsCondition(cell))
            return false;

        Coords = cell.Coords;
        Customize(cell);
        return true;
    }

    protected abstract bool IsCondition(Cell cell);

    protected virtual void Customize(Cell cell)
    {
    }
}
