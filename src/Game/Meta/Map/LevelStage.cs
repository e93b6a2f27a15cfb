namespace Tilewind.Meta.Map;

/// <summary>The stage of a level that the player has reached. Each win advances it.</summary>
public enum LevelStage
{
    Intern = 0,
    Architect = 1,
    Master = 2,
}
