namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Ends the top places of the highest league.</summary>
public sealed class FireLeagueTopBorderItem(int score, int numberOfPlayers) : ZoneBorderItem(score, numberOfPlayers)
{
    public override int PrefabIndex => 1;
}
