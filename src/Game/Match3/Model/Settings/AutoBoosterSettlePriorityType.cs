namespace Tilewind.Match3.Model.Settings;

/// <summary>Classifies the cells on which the game may place a booster.</summary>
public enum AutoBoosterSettlePriorityType
{
    None = 0,
    PowerUpMatchesPriority = 1,
    SimpleMatchPriority = 2,
    SimpleTileWithinMatchPriority = 3,
    PropellerFormationPriority = 4,
    LineBreakerFormationPriority = 5,
    BombFormationPriority = 6,
    ColorBombFormationPriority = 7,
}
