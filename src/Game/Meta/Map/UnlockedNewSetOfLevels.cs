using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>Says that new levels have been unlocked. The save game is then sent to the backend.</summary>
/// <remarks>The game does not send it.</remarks>
public sealed class UnlockedNewSetOfLevels : Message;
