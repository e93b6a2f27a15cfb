using Tilewind.App.Messages;

namespace Tilewind.Meta.Collection;

/// <summary>The screen of a new wild card shows its title.</summary>
public sealed class WildCardRewardShownEvent : Message;
