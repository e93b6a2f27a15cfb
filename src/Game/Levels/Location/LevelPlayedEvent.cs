using Tilewind.App.Messages;

namespace Tilewind.Levels.Location;

/// <summary>Brings what is known of the level that was played last.</summary>
public sealed class LevelPlayedEvent : Message<LastLevelPlayedData>;
