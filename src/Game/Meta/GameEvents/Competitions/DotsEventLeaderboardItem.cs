namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Marks a gap in the places.</summary>
public sealed class DotsEventLeaderboardItem : EventLeaderboardItemBase
{
    public override int PrefabIndex => 2;
}
