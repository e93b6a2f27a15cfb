using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;

namespace Game.Tests.Levels.Goals;

/// <summary>A running event whose things look like a badge that the game has.</summary>
internal sealed class CollectedForEvent : CollectionGameEvent
{
    public override string Uid => "event_1";

    public override string EventResourceId => "event";

    public override GameEventStatus Status => GameEventStatus.Active;

    public override string ShortNameText => "";

    public override string GetScoreIconSpriteNameForCurrentMilestone() => "badge";

    public override void AddScore(int amount, bool append)
    {
    }
}
