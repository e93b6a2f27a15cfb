namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>The reactions to a tile's destruction or to a hit beside it.</summary>
public enum ReactionType
{
    None = 0,
    SpawnTileAtRandomPosition = 1,
    CollectGoal = 2,
    SpawnSquareTiles = 3,
}
