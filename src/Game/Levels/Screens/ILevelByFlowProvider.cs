using Tilewind.Formats.Messages.Save;

namespace Tilewind.Levels.Screens;

/// <summary>Knows which level the map leads to next.</summary>
public interface ILevelByFlowProvider
{
    /// <summary>Null when all levels are won.</summary>
    LevelState? GetNextLevelInLevelFlow();

    /// <summary>Null when all levels are won.</summary>
    LevelState? GetNextLevelInEventFlow();
}
