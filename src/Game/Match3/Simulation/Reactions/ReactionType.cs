namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>What comes of a tile's death or of a hit beside it.</summary>
public enum ReactionType
{
    None = 0,
    SpawnTileAtRandomPosition = 1,
    CollectGoal = 2,
    SpawnSquareTiles = 3,
}
