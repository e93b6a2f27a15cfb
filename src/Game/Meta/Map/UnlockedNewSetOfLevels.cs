using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>Sent when new levels have been unlocked.</summary>
public sealed class UnlockedNewSetOfLevels : Message;
