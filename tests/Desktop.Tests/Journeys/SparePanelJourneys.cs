/*
 * Brings up panels by hand and checks what they show and report. Two tests use Open to copy a
 * template onto the modal canvas and then do the set-up that a feature would do, with callbacks
 * that record the result. The third plays a level to its success view and fills the friends panel
 * found there with rows of its own. The journey has to run on after a panel is shown, so that its
 * animations finish before anything is read or tapped.
 */
using Engine.Scene;
using Engine.Templating;
using Engine.Ui;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Success;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Panels that no feature opens by itself.</summary>
public sealed class SparePanelJourneys
{
    [Fact]
    public void The_contact_panel_passes_on_only_a_valid_address()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        List<(string, string)> submitted = [];
        Open<CompetitionEventLotteryInfo>(journey, "CompetitionContactInfo").Setup(
            isSubmitted: false,
            new DateTime(2030, 1, 7),
            journey.Resolve<IAccountManager>().Profile,
            ContactInfoType.Lottery,
            (email, phone) => submitted.Add((email, phone)),
            backButtonCallback: null);

        // An address whose host has no dot must be refused: the error appears and the callback
        // stays silent.
        journey.Type("Form/Email", "ada@home");
        journey.Tap("Form/Submit");
        journey.WaitFor("InvalidEmail");
        journey.KeepPicture("contact-invalid");
        // Sets the text of the field directly, which replaces the refused address instead of
        // typing after it.
        journey.WaitFor<CompetitionEventLotteryInfo>()._emailInput.Text = "ada@home.example";
        journey.Tap("Form/Submit");
        journey.KeepPicture("contact-submitted");

        // A single entry proves that the first tap on Submit passed nothing on. The phone number
        // was never filled in and arrives as an empty text.
        Assert.Equal([("ada@home.example", "")], submitted);
        // The year comes from the date given to Setup above.
        Assert.Contains("2030", journey.Read("Confirmation/Description"));
    }

    [Fact]
    public void The_trivia_claim_screen_counts_up_to_the_reward_and_reports_the_tap()
    {
        using var journey = new Journey(
            new JourneyStart { LevelsWon = JourneyTrivia.LevelsForDailyTrivia, HasDailyTrivia = true });
        journey.ClosePopups();
        journey.Restart();
        journey.WaitForModal(ModalsType.DailyTrivia);
        journey.AnswerQuestion(isCorrect: true);
        long coins = journey.Coins;

        // Leaving the question by any other way than its button must not keep the reward from the counter.
        journey.Modals.HideAllModals();
        journey.WaitForCoinCounter(coins);

        bool hasContinued = false;
        DailyTriviaClaimScreen screen = Open<DailyTriviaClaimScreen>(journey, "DailyTriviaClaimScreen");
        // The services are added to the screen's own object and handed over first; the callback
        // follows, and only then is the screen shown.
        screen.Init(screen.SceneObject.Add<RootServices>().Found!);
        screen.Setup(() => hasContinued = true);
        screen.Show();
        // Leaves time for the count-up to reach its final amount before it is read.
        journey.Run(4);
        journey.KeepPicture("trivia-claim");
        Assert.Contains("30", journey.Read("Items/DoubledCoins/Amount"));
        journey.Tap("RewardScreen/ContinueButton");

        journey.WaitUntil(() => hasContinued, "the screen reports the tap");
    }

    [Fact]
    public void The_cards_of_the_best_three_friends_wear_the_crowns_of_their_places()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 26 });
        journey.OpenLevel();
        journey.Win();
        SocialCardsPanel panel = journey.WaitFor<LevelSuccessViewPresenter>()._socialCardsPanel;
        string own = journey.Resolve<IAccountManager>().Profile.Uid;
        // The score falls as the rank number rises: rank 2 gets 2500, rank 3 gets 1666 and rank 4
        // gets 1250. Rank 3 is the player, the others are made-up friends.
        LeaderboardItem Row(int rank) => new("", 5000 / rank, "Ada", rank == 3 ? own : $"friend{rank}") { Rank = rank };

        var resources = new Match3ResourceProvider();
        resources.InitializeByContext(StandIn.For<IContext>(journey.Resolve<IResourceCacheHandle>()));
        panel.SceneObject.SetActive(true);
        // Rank 4 is there to show that a card outside the best three gets no crown, so three cards
        // give two crowns.
        panel.Setup(resources, [Row(2), Row(3), Row(4)], ownScore: 0);
        panel.StartAnimate(onCompleted: null);
        journey.Run(2);
        journey.KeepPicture("friends-crowns");

        float ownHeight = ((UiRect)panel._ownProfileCard!.Transform).Size.Y;
        Assert.All(
            panel.SceneObject.GetAllInChildren<ProfileCardWidget>(),
            card => Assert.Equal(ownHeight, ((UiRect)card.Transform).Size.Y));

        // Sorted by name, so the check does not depend on the order of the cards in the scene.
        Assert.Equal(
            ["rank-crown-2", "rank-crown-3"],
            panel.SceneObject.GetAllInChildren<CrownUIController>()
                .Select(static crown => crown._crownImages[0].Sprite!.Name).Order());
    }

    /// <summary>
    /// Copies the template, already active, under the canvas of the modals and returns its
    /// component. Both the template and a component of type T on the copy must exist, or the test
    /// fails when it first uses the result.
    /// </summary>
    private static T Open<T>(Journey journey, string template)
        where T : Component =>
        Templates.Copy(Templates.Get(template)!, ((ModalsManager)journey.Modals)._modalCanvas.Transform, active: true).Get<T>()!;
}
