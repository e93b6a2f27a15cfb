/*
 * Builds up progress in many features, uploads it, deletes the local save and starts again, so
 * that a fresh player is replaced by the server's copy during play. The expected values come from
 * before the upload; what the new player earned in between must not show in them. Upload has to
 * finish before the game quits, as the server then holds the only copy.
 */
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.Collection;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Quests;
using Tilewind.Player;
using Tilewind.Services.Notifiers;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>The server's copy takes the place of a new player, whom all features have followed until then.</summary>
public sealed class ServerCopyJourneys
{
    [Fact]
    public void Cards_tasks_ranks_and_questions_go_on_with_the_server_copy()
    {
        // The two save steps are joined into one delegate and run in turn. The fixed seed keeps
        // the list of questions comparable.
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 39,
            Coins = 0,
            HasDailyTrivia = true,
            Save = JourneyScenes.Built(("airport", 8), ("paris", 1)) + (static player => player.DailyTriviaSeed = 7),
        });
        journey.SkipCollectionIntro();
        journey.ClosePopups();
        journey.Earn(new() { [CollectionManager.CardPackUId] = 2, [CollectionManager.WildCardTokenUId] = 7 });
        // A known task takes the first place, so that the two wins sent next bring its progress to
        // 2.
        journey.Resolve<IDailyTasksManager>().GetCurrentTasks()[0] = new TaskState { TaskUid = "day1_journey_level_first_try" };
        journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(1);
        journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(1);
        string?[] questions = ListQuestions();
        Upload(journey);
        journey.Quit();
        // Done after quitting, so that the game can't write the files again.
        Array.ForEach(Directory.GetFiles(journey.DataFolder, "Game*"), File.Delete);
        journey.AllowError("Game.bin");
        journey.AllowError("Trophies down to 0");

        journey.Start();
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
        journey.WinLevels();
        journey.ClosePopups();

        GameNotificationManager badges = journey.Resolve<GameNotificationManager>();
        Assert.Equal((2, 2), (journey.OwnedCards, badges.GetCollectionNotifier().GetStatus()));
        journey.Earn(new() { [CollectionManager.WildCardTokenUId] = 5 });
        Assert.Equal(12, journey.Collection.WildCardTokenAmount);
        Assert.Equal(questions, ListQuestions());

        // Fetched again, since the copy brings its own state. The progress is read before the next
        // win because the task object itself is updated: 2 becomes 3.
        TaskState task = journey.Resolve<IDailyTasksManager>().GetCurrentTasks()[0];
        int progress = task.Progress;
        journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(1);
        Assert.Equal((2, 3), (progress, task.Progress));

        var quests = journey.Resolve<QuestManager>();
        Assert.Equal(1, badges.GetBadgeQuestNotifier().GetStatus());
        quests.ClaimObjective(quests.GetObjectiveConfig("travel_badge", "rank_1"));
        // Claiming clears the badge and pays 100 on top of the 0 coins in the copy.
        Assert.Equal((0, 100), (badges.GetBadgeQuestNotifier().GetStatus(), journey.Coins));
        journey.Restart();
        Assert.Equal(ObjectiveState.Claimed, journey.Resolve<QuestManager>().GetObjectiveStatus("travel_badge", "rank_1"));

        string?[] ListQuestions() => [.. journey.DailyTrivia.GetRemainingTrivias(day: 0).Select(static row => row.Uid)];
    }

    /// <summary>
    /// Marks the player as changed and minimises the game to get the save sent, then waits until
    /// the server holds a save with progress for this profile.
    /// </summary>
    private static void Upload(Journey journey)
    {
        string profileId = journey.WaitForSignIn();
        journey.Resolve<IPlayerManager>().MarkDirty(force: true);
        journey.Minimise(TimeSpan.FromSeconds(1));
        journey.WaitUntil(
            () => journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel) > 0, "the save is uploaded");
    }
}
