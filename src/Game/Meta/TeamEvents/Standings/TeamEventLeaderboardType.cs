namespace Tilewind.Meta.TeamEvents.Standings;

public enum TeamEventLeaderboardType
{
    /// <summary>The members of the player's team.</summary>
    MyTeam = 0,

    /// <summary>The competing teams.</summary>
    Battle = 1,
}
