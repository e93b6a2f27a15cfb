using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>The map begins to show what a level has brought.</summary>
public sealed class FlowActionsStartedEvent : Message;
