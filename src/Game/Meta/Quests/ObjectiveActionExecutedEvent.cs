using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Says that an objective's action has run. <c>Arg0</c> is its name.</summary>
/// <remarks>The game does not send it.</remarks>
[PooledMessage]
public sealed class ObjectiveActionExecutedEvent : Message<string>;
