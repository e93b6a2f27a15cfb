namespace Tilewind.Match3.Render.Renderers;

/// <summary>Draws an object above its neighbours for a while.</summary>
internal sealed class LiftedFigure
{
    private readonly List<DrawRoot> _canvases = [];
    private int _steps;

    public void Lift(SceneObject drawn, int steps)
    {
        Lower();
        drawn.CollectInChildren(_canvases, includeInactive: true);
        _steps = steps;
        foreach (DrawRoot canvas in _canvases)
            canvas.Order += steps;
    }

    /// <summary>Restores the drawing order, which would otherwise rise with every use of a pooled object.</summary>
    public void Lower()
    {
        foreach (DrawRoot canvas in _canvases)
            canvas.Order -= _steps;

        _canvases.Clear();
    }
}
