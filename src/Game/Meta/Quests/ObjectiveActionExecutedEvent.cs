using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when an objective's action has run. <c>Arg0</c> is its name.</summary>
[PooledMessage]
public sealed class ObjectiveActionExecutedEvent : Message<string>;
