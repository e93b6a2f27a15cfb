using Tilewind.Levels.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>The level screen as the rounds of an event use it.</summary>
public sealed class SideMapLevelControllerWrapper : LevelControllerWrapper;
