namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Ends the places that move up a league.</summary>
public sealed class PromotionZoneBorderItem(int score, int numberOfPlayers) : ZoneBorderItem(score, numberOfPlayers)
{
    public override int PrefabIndex => 3;
}
