namespace Tilewind.Services.Analytics;

/// <summary>The names and parameter keys of the events of joining and leaving a team.</summary>
public static class Social
{
    public static class Team
    {
        public const string JoinName = "team_join";
        public const string ExitName = "team_exit";
        public const string TeamUid = "team_uid";
        public const string TeamName = "team_name";
        public const string TeamSize = "team_size";
        public const string PrevTeamUid = "previous_team_uid";
        public const string PrevTeamName = "previous_team_name";
        public const string PrevTeamSize = "previous_team_size";
        public const string IsTeamJoinedFromPopup = "is_joined_from_popup";
    }
}
