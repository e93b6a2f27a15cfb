using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>The levels after the last one of the main map.</summary>
public sealed class EndOfContentEventMatch3Manager(string eventUid) : SideMapEventMatch3Manager(eventUid)
{
    public override GameEventGameplayType GetGameplayType() => GameEventGameplayType.EndOfContent;

    public override void HandleDebugWin()
    {
        // Counts only what was played.
    }
}
