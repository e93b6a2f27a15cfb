using Tilewind.Levels.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>The level screen for the rounds of a side map event.</summary>
public sealed class SideMapLevelControllerWrapper : LevelControllerWrapper;
