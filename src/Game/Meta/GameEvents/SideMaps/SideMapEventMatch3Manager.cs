using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>A won level also ends the round of the event's own map.</summary>
public class SideMapEventMatch3Manager(string eventUid) : CompetitionGameEventMatch3Manager(eventUid)
{
    public override bool IsAlternateMapScreen => true;

    public override GameEventGameplayType GetGameplayType() => GameEventGameplayType.SideMap;

    public override void ProcessOnLevelWin()
    {
        base.ProcessOnLevelWin();
        if (ActiveGameEvent is SideMapGameEvent gameEvent)
            gameEvent.CompleteRound();
    }
}
