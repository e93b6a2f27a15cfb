using Tilewind.App.Messages;

namespace Tilewind.Levels.Location;

/// <summary>Carries the data of the level that was played last in <c>Arg0</c>.</summary>
public sealed class LevelPlayedEvent : Message<LastLevelPlayedData>;
