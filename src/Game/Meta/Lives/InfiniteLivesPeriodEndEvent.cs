using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>Sent when a period of unlimited lives ends.</summary>
public sealed class InfiniteLivesPeriodEndEvent : Message;
