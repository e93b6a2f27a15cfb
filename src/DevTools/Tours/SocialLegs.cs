/*
 * Scripts six walks through teams, team events, rankings and trivia challenges, each a start state
 * and a method that the tour runs on a new journey. Some views need other players or time to pass,
 * so the steps inject messages, add scores and move the clock between taps. PlayForTeam is the
 * shared opening of both team event legs, which then part ways.
 */
using Tilewind.Backend.Chat;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Features.Trivia;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Info;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Tours;

/// <summary>Teams and their events, the leaderboards, and the trivia challenges.</summary>
internal static class SocialLegs
{
    public static IEnumerable<Leg> All =>
    [
        new("team", new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams }, JoinAndChat),
        new("own-team", new JourneyStart { LevelsWon = JourneyTeams.LevelsForTeams, Coins = 500 }, LeadTeam),
        new("team-coop", JourneyRaces.StartOn(DayOfWeek.Tuesday), NudgeTeam),
        new("team-battle", JourneyRaces.StartOn(DayOfWeek.Saturday), FightBattle),
        new("ranks", new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament }, WinTournament),
        new("globe", new() { LevelsWon = JourneyTrivia.LevelsForChallenges, HasSeenChallengeIntro = false }, Challenge),
    ];

    private static void JoinAndChat(Journey journey)
    {
        // Lives are spent first because the walk later asks the team for some.
        journey.SpendAllLives();
        journey.OpenTeamScreen();
        journey.Follow("SearchTab");
        journey.JoinTeam();
        journey.Say("Hello, crew!");
        journey.Follow("AskForLivesView/Help", "Actions/AskLives");
        journey.TapBubble(journey.Receive<BaseMessageView>(MessageType.Regular, "Welcome aboard!"));
        journey.KeepPicture("reactions");
        journey.GoBack();
        journey.Receive<GiftMessageView>(MessageType.IAPShared, "Ada", new { product_id = "com.kitewren.qp.packs.blue" });
        journey.Follow("Actions/Picture");
        journey.GoBack();
        journey.Follow("Chat/IceBreaker", "Answer2", "IceBreakerScreen/Send");
        journey.Run(2);
    }

    private static void LeadTeam(Journey journey)
    {
        journey.OpenTeamScreen();
        journey.Follow("CreateTab", "ChooseLogo", "logo_2");
        journey.Type("CreatePage/Name", "Sea Stars");
        journey.Tap("Found");
        journey.WaitForChat();
        // Time passes so that somebody can join the new team: TeamMates[0] below throws while the
        // list is empty.
        journey.MoveClock(TimeSpan.FromMinutes(3));
        journey.Run(2);
        journey.Follow("Chat/TeamInfo");
        string mate = journey.Resolve<ISocialManager>().TeamMates[0].Uid!;
        // Ban comes last, as both actions go to the same member. The row is searched by Uid in
        // each round, and Single throws unless exactly one matches.
        foreach (string action in (string[])["Promote", "Ban"])
        {
            journey.Tap(Sight.FindAll<TeamMemberView>().Single(row => row.TeamMemberInfo.Uid == mate));
            journey.Follow($"MemberBubble/{action}", "DialogScreen/Yes");
        }

        journey.Follow("DialogScreen/Yes", "TeamInfoView/Leave");
    }

    /// <summary>
    /// Opens the event three times, to show it before joining, after joining and with 600 points
    /// scored. FightBattle goes on from the view that is left open at the end.
    /// </summary>
    private static void PlayForTeam(Journey journey, string uid)
    {
        journey.TapTeamEventButton(uid);
        journey.Run(1);
        journey.JoinTeamEvent(uid);
        journey.TapTeamEventButton(uid);
        journey.Run(1);
        journey.ScoreForTeam(uid, 600);
        journey.TapTeamEventButton(uid);
        journey.Follow("Panel/Info");
        journey.GoBack();
        journey.Run(6);
    }

    private static void NudgeTeam(Journey journey)
    {
        PlayForTeam(journey, JourneyTeamEvents.Coop);
        journey.OpenTeamScreen();
        journey.WaitForChat();
        journey.Follow("Nudge");

        // The first second reads "7 days", which fits better than hours and minutes.
        journey.Run(1);
    }

    private static void FightBattle(Journey journey)
    {
        PlayForTeam(journey, JourneyTeamEvents.Battle);
        journey.Follow("MyTeamTab");
        // The leg starts on a Saturday, so four days away lead to a Wednesday, when the battle has
        // to be over for Panel/Claim to be there.
        journey.Restart(away: TimeSpan.FromDays(4));
        journey.TapTeamEventButton(JourneyTeamEvents.Battle);
        journey.Follow("Panel/Claim");
    }

    private static void WinTournament(Journey journey)
    {
        journey.WaitForRanks();
        journey.AddWeeklyTrophies(150);
        journey.OpenRanks();
        journey.Follow("LeaderboardModal/PlayersTab", "LeaderboardModal/CountryTab", "LeaderboardModal/TeamsTab");
        // A whole week away passes the end of a weekly tournament, whatever weekday the leg began
        // on.
        journey.Restart(away: TimeSpan.FromDays(7));
        journey.DismissUntil(ModalsType.WeeklyEventCongrats);
    }

    private static void Challenge(Journey journey)
    {
        string rival = journey.WinUpToGlobe().SelectedChallenge!.PlayerUid;
        // Set before the challenge is sent, so that it already holds when the rival plays.
        journey.SetTemper(rival, QuizTemper.Expert);
        journey.Tap("SendButton");
        journey.LeaveLevel();
        journey.OpenChallenges();
        journey.Follow("FavoritesTab", "AddButton", "InfoButton");
        // The time away lets the challenge move on without the player, and the list is then opened
        // anew to find Challenge/PlayButton.
        journey.Restart(away: TimeSpan.FromHours(6));
        journey.OpenChallenges();
        journey.Tap("Challenge/PlayButton");
        journey.AnswerQuestion(isCorrect: true);
        journey.LeaveAnswer();
        journey.Restart(away: TimeSpan.FromDays(2));
        journey.OpenChallenges();
    }
}
