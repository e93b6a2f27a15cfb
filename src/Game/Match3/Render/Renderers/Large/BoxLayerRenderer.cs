using Tilewind.Core.Extensions;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Draws a box of two by two cells whose items are removed one by one.</summary>
public abstract class BoxLayerRenderer : DelayedAppearLayerRenderer
{
    protected const string DestroyTile = "Destroy";
    protected const string ShakeTile = "Shake";

    private readonly AwaitedEnd _destroyEnd = new();

    protected BoxLayerRenderer() => BoxGeometry.SetOffsets(this);

    /// <summary>Seconds until the destroyed box is gone.</summary>
    [Authored]
    internal float _destroyDuration = 1;

    /// <summary>Seconds that the effect of the breaking box lasts.</summary>
    [field: Authored]
    public float DestroyTileFXDuration { get; internal set; } = 1;

    public virtual void InitialSetup() => UpdateSize(BoxGeometry.CellsOnBoard);

    /// <summary>Sets the size in cells; 1 fits the box into the help panel.</summary>
    public void UpdateSize(int size)
    {
        if (size == 1)
            Content?.FitBox(TileHelpMinOffset, TileHelpMaxOffset);
        else
            Content?.FitBox(TileBaseMinOffset, TileBaseMaxOffset);
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        if (!ActiveAndEnabled)
        {
            _destroyEnd.Come();
            return;
        }

        BeginDestroy();
        InvokeWhileShown(_destroyDuration, () =>
        {
            EndDestroy();
            _destroyEnd.Come();
        });
    }

    public override void Show() => Animator?.ResetAllParameters();

    public override void PlayPreview()
    {
        Show();
        UpdateSize(1);
    }

    protected virtual void BeginDestroy() => Animator.SafeSetTrigger(DestroyTile);

    protected virtual void EndDestroy()
    {
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
        ResetToDefault();
    }
}
