using Tilewind.App.Messages;

namespace Tilewind.Meta.Map;

/// <summary>New levels are open.</summary>
public sealed class UnlockedNewSetOfLevels : Message;
