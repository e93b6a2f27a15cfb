namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Counts the hits of one batch that have chosen a tile which needs only so many.</summary>
internal struct TargetCounters
{
    public int Gondola;
    public int Hive;
    public int MagicHat;
}
