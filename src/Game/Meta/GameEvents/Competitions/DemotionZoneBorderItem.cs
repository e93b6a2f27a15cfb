namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Begins the places that move down a league.</summary>
public sealed class DemotionZoneBorderItem(int score, int numberOfPlayers) : ZoneBorderItem(score, numberOfPlayers)
{
    public override int PrefabIndex => 4;
}
