using Tilewind.Formats.Messages.Save;

namespace Tilewind.Levels.Screens;

/// <summary>Finds the level that the map offers next.</summary>
public interface ILevelByFlowProvider
{
    /// <summary>Returns the next level of the main flow, or null when all levels are won.</summary>
    LevelState? GetNextLevelInLevelFlow();

    /// <summary>Returns the next level of the event flow, or null when all levels are won.</summary>
    LevelState? GetNextLevelInEventFlow();
}
