using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>An action of an objective was carried out; brings its name.</summary>
[PooledMessage]
public sealed class ObjectiveActionExecutedEvent : Message<string>;
