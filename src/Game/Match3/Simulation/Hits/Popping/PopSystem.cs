namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Applies matches and hits to the board: layers, hit points, deaths.</summary>
public sealed partial class PopSystem
{
    // Which cause has already hit which tile in this simulation.
    private readonly HashSet<HitIdentifier> _hitFilter = new(20);

    private int _matchesCounter;

    /// <summary>Runs at the start of every simulation: between two of them a cause damages a tile at most once.</summary>
    public void Init() => _hitFilter.Clear();

    /// <summary>Runs at the start of every move, which may take several simulations.</summary>
    public void Clear()
    {
        _matchesCounter = 0;
        _hitFilter.Clear();
    }
}
