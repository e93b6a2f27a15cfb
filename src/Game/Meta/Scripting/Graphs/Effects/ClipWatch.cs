using Engine.Clips;

namespace Tilewind.Meta.Scripting.Graphs.Effects;

/// <summary>Follows one playing clip of a figure until it is disposed.</summary>
internal sealed class ClipWatch : IDisposable
{
    private readonly SkeletonView _figure;
    private readonly ClipRun _run;
    private readonly HashSet<string> _marks = [];
    private bool _isOver;

    public ClipWatch(SkeletonView figure, ClipRun run)
    {
        _figure = figure;
        _run = run;
        run.Completed += OnOver;
        run.Ended += OnOver;
        run.Marked += OnMarked;
    }

    /// <summary>True once the clip has been through or was replaced, or when its figure no longer plays.</summary>
    public bool IsOver => _isOver || !_figure.ActiveAndEnabled;

    public bool HasPassed(string mark) => _marks.Contains(mark);

    public void Dispose()
    {
        _run.Completed -= OnOver;
        _run.Ended -= OnOver;
        _run.Marked -= OnMarked;
    }

    private void OnOver(ClipRun run) => _isOver = true;

    private void OnMarked(ClipRun run, ClipMark mark) => _marks.Add(mark.Call);
}
