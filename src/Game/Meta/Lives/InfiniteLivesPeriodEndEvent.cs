using Tilewind.App.Messages;

namespace Tilewind.Meta.Lives;

/// <summary>From now on levels cost lives again.</summary>
public sealed class InfiniteLivesPeriodEndEvent : Message;
