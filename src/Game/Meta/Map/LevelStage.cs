namespace Tilewind.Meta.Map;

/// <summary>How experienced the player is with a level.</summary>
public enum LevelStage
{
    Intern = 0,
    Architect = 1,
    Master = 2,
}
