using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.GameEvents;

/// <summary>One timed event that runs for the player.</summary>
public abstract partial class GameEventBase
{
    public abstract string Uid { get; }

    public abstract GameEventStatus Status { get; }
}
